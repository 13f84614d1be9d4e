// People of the explore mode.

export const names = { npcName: "text", npcFilePath: "atlas Textures/Drawings/*" };

/**
 * A person without a name of their own gets Person_ and their key.
 */
export default Object.entries(people).map(([who, { drawing, side, name = `Person_${who}` }]) => ({ id: person[who], npcName: name, npcGroup: sides[side], npcFilePath: drawing }));
