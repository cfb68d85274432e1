/*
 * Supplies the Finnish text for controller support: binding names, action descriptions, button
 * hints and names for the physical inputs. Actions are looked up by identifier, while buttons and
 * axes are looked up by their numeric index. The few functions cover text that depends on a number
 * or on another label. Nothing here reads the controller or stores bindings; the table is checked
 * against the English one at compile time.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/controller';

/**
 * The keys of buttonLabels and axisLabels follow the standard mapping of the browser Gamepad API,
 * where 0 is the lower face button, 12 to 15 are the directional pad, and axes 0 and 1 belong to
 * the left stick. Reordering the names would therefore label the wrong input. Many action
 * descriptions hold two sentences, one for play and one for dialogs or first-person mode, since
 * the same input does different work in each. Several refer to "Vahvista-painike", so they must
 * stay in step with the label of confirm.
 */
export const controller: PartialTree<typeof english.controller> = {
  unbound: 'Ei määritetty',
  // The index stays zero-based, like the keys of axisLabels. That map names axes 0 to 3, so an
  // axis outside it, such as 4, can be shown as "Akseli 4".
  axisFallback: (axis) => `Akseli ${axis}`,
  // Uses the raw button index without an offset, like the keys of buttonLabels, which end at 16;
  // index 17 gives "Painike 17".
  buttonFallback: (button) => `Painike ${button}`,
  // Turns a zero-based index into a position counted from one, so index 0 gives "Paikka 1".
  // Passing a number that already starts at one would shift every label by one.
  slotLabel: (index) => `Paikka ${index + 1}`,
  listening: 'Odotetaan painallusta...',
  clear: 'Tyhjennä',
  // Finnish uses the basic form after one and the partitive singular after other numbers, zero
  // included: 1 gives "1 ohjain havaittu.", 2 gives "2 ohjainta havaittu." and 0 gives "0 ohjainta
  // havaittu.". The test must stay an exact comparison with 1.
  controllerDetected: (count) => `${count} ${count === 1 ? 'ohjain' : 'ohjainta'} havaittu.`,
  noControllerDetected: 'Ohjainta ei havaittu.',
  groups: {
    movement: 'Liikkuminen',
    lookAndCamera: 'Katselu ja kamera',
    actions: 'Toiminnot',
    dialogs: 'Valintaikkunat',
    system: 'Järjestelmä',
  },
  actions: {
    dpad_up: {
      label: 'Ohjausristi ylös',
      description: 'Ota askel ylös. Valintaikkunoissa siirrä valintaa ylös.',
    },
    dpad_down: {
      label: 'Ohjausristi alas',
      description: 'Ota askel alas. Valintaikkunoissa siirrä valintaa alas.',
    },
    dpad_left: {
      label: 'Ohjausristi vasemmalle',
      description: 'Ota askel vasemmalle. Valintaikkunoissa siirrä valintaa vasemmalle.',
    },
    dpad_right: {
      label: 'Ohjausristi oikealle',
      description: 'Ota askel oikealle. Valintaikkunoissa siirrä valintaa oikealle.',
    },
    left_stick_up: {
      label: 'Vasen tatti ylös',
      description:
        'Tähtää seuraava askel ylös ja ota se Vahvista-painikkeella. Ensimmäisen persoonan tilassa kävele eteenpäin.',
    },
    left_stick_down: {
      label: 'Vasen tatti alas',
      description:
        'Tähtää seuraava askel alas ja ota se Vahvista-painikkeella. Ensimmäisen persoonan tilassa kävele taaksepäin.',
    },
    left_stick_left: {
      label: 'Vasen tatti vasemmalle',
      description:
        'Tähtää seuraava askel vasemmalle ja ota se Vahvista-painikkeella. Ensimmäisen persoonan tilassa astu vasemmalle.',
    },
    left_stick_right: {
      label: 'Vasen tatti oikealle',
      description:
        'Tähtää seuraava askel oikealle ja ota se Vahvista-painikkeella. Ensimmäisen persoonan tilassa astu oikealle.',
    },
    right_stick_up: {
      label: 'Oikea tatti ylös',
      description: 'Siirrä kameraa ylös. Ensimmäisen persoonan tilassa katso ylös.',
    },
    right_stick_down: {
      label: 'Oikea tatti alas',
      description: 'Siirrä kameraa alas. Ensimmäisen persoonan tilassa katso alas.',
    },
    right_stick_left: {
      label: 'Oikea tatti vasemmalle',
      description: 'Siirrä kameraa vasemmalle. Ensimmäisen persoonan tilassa katso vasemmalle.',
    },
    right_stick_right: {
      label: 'Oikea tatti oikealle',
      description: 'Siirrä kameraa oikealle. Ensimmäisen persoonan tilassa katso oikealle.',
    },
    confirm: {
      label: 'Vahvista / Napsauta',
      description: 'Ota tähdätty askel tai toimi ruudussa, jossa seisot. Valintaikkunoissa napsauta.',
    },
    search: {
      label: 'Etsi',
      description:
        'Tutki ympärilläsi olevia ruutuja yhden vuoron ajan. Valintaikkunoissa siirry Vahvista-painikkeeseen.',
    },
    cancel_or_context: {
      label: 'Peruuta / Toiminnot',
      description: 'Avaa tähdätyn ruudun toiminnot. Valintaikkunoissa palaa takaisin.',
    },
    action_menu: {
      label: 'Toimintovalikko',
      description: 'Avaa tai sulje toimintokehä.',
    },
    run_modifier: {
      label: 'Juoksupainike',
      description: 'Pidä pohjassa, niin juokset kulkusuuntaasi ja kamera liikkuu nopeammin.',
    },
    zoom_in: {
      label: 'Zoomaus (pidä pohjassa)',
      description: 'Pidä pohjassa, zoomaa vasemmalla tatilla ja kierrä kameraa oikealla tatilla.',
    },
    recenter_camera: {
      label: 'Keskitä kamera',
      description: 'Keskitä kamera hahmoosi.',
    },
    toggle_large_minimap: {
      label: 'Vaihda minikartan kokoa',
      description: 'Vaihda pienen ja suuren minikartan välillä.',
    },
    pause_menu: {
      label: 'Taukovalikko',
      description: 'Avaa taukovalikko. Valintaikkunoissa palaa takaisin.',
    },
    open_inventory: {
      label: 'Tavarat',
      description: 'Avaa tai sulje tavarat.',
    },
    open_character: {
      label: 'Hahmolomake',
      description: 'Avaa hahmolomake.',
    },
  },
  hints: {
    choose: 'Valitse',
    mark: 'Merkitse',
    amount: 'Määrä',
    turnPage: 'Vaihda sivua',
    goOn: 'Jatka',
    // The colon lets the button name follow in its basic form; without it, Finnish grammar would
    // require a case ending on the name. For example, "Valmis" gives "Siirry: Valmis".
    goTo: (button) => `Siirry: ${button}`,
  },
  buttonLabels: {
    0: 'A-painike',
    1: 'B-painike',
    2: 'X-painike',
    3: 'Y-painike',
    4: 'Vasen olkapainike',
    5: 'Oikea olkapainike',
    6: 'Vasen liipaisin',
    7: 'Oikea liipaisin',
    8: 'Takaisin / Näkymä',
    9: 'Start / Valikko',
    10: 'Vasemman tatin painallus',
    11: 'Oikean tatin painallus',
    12: 'Ohjausristi ylös',
    13: 'Ohjausristi alas',
    14: 'Ohjausristi vasemmalle',
    15: 'Ohjausristi oikealle',
    16: 'Kotipainike',
  },
  axisLabels: {
    0: 'Vasen tatti X',
    1: 'Vasen tatti Y',
    2: 'Oikea tatti X',
    3: 'Oikea tatti Y',
  },
  directions: {
    leftStickLeft: 'Vasen tatti vasemmalle',
    leftStickRight: 'Vasen tatti oikealle',
    leftStickUp: 'Vasen tatti ylös',
    leftStickDown: 'Vasen tatti alas',
    rightStickLeft: 'Oikea tatti vasemmalle',
    rightStickRight: 'Oikea tatti oikealle',
    rightStickUp: 'Oikea tatti ylös',
    rightStickDown: 'Oikea tatti alas',
  },
};
