import { ITEM_CLASS, ITEM_PART, Item, ItemClass, ItemPart } from '../../generated/tables';
import { Worn } from './thing';

/** Where a piece of armour goes; 0 for things that nobody wears. */
export function wearingPlace(kind: i32): i32 {
  if (kind == Item.Blindfold || kind == Item.Towel || kind == Item.Lenses) return Worn.Eyes;
  if (ITEM_CLASS[kind] != ItemClass.Armour) return 0;
  switch (ITEM_PART[kind]) {
    case ItemPart.Helmet:
      return Worn.Helmet;
    case ItemPart.Suit:
      return Worn.BodyArmour;
    case ItemPart.Shirt:
      return Worn.Shirt;
    case ItemPart.Cloak:
      return Worn.Cloak;
    case ItemPart.Shield:
      return Worn.Shield;
    case ItemPart.Gloves:
      return Worn.Gloves;
    case ItemPart.Boots:
      return Worn.Boots;
    default:
      return 0;
  }
}

/** Turns it takes to put on or off. */
export function dressingTurns(kind: i32): i32 {
  switch (ITEM_PART[kind]) {
    case ItemPart.Suit:
      return 5;
    case ItemPart.Boots:
      return 2;
    default:
      return 1;
  }
}
