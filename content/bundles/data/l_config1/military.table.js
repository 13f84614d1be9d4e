// The military ranks: six titles of five stars each.

export const names = { Des: "text", Sprite: "sprite icon_junxian*", UpStarItem: countsOf("STRItem"), AccessDes: "text" };

const titles = ["deckhand", "lookout", "helmsman", "captain", "commodore", "admiral"];
const stars = 5;

// The experience comes with time, more with later missions. The first ranks take minutes, the last ones weeks.
const experience = rank => even(320 * 1.4 ** (rank - 1));

export default titles.flatMap((title, i) => range(1, stars).map(star => {
  const rank = i * stars + star;
  const isLastOfTitle = star === stars && title !== "admiral";
  return {
    id: rank,
    Des: `Military_${title}`,
    Sprite: `${i + 1}`,
    Sprite2: `${star}`,
    starLimit: stars,
    starNum: star,
    UpStarItem: isLastOfTitle ? [item.seal, 4 * (i + 1)] : [],
    AccessDes: isLastOfTitle ? "Military_seals" : rank === titles.length * stars ? "Military_top" : undefined,
    Exp: experience(rank),
    AddHP: healthOf(share.rank * strength(rank - 1)),
    AddATK: attackOf(share.rank * strength(rank - 1)),
    WingmanATK: 10 * i,
    AddAtkPer: 3 * i,
    AddHPPer: 3 * i,
  };
}));
