// The client's assets lie beside the client, not beside the test pages, so the address becomes the client's.
history.replaceState(null, '', `../../${location.search}`);
