// Templates that are loaded ahead of the home scene and of every battle.

export const names = { path: "template Prefabs/*" };

const below = (folder, ...templates) => templates.map(template => folder + template);

export default [
  // What code asks for by name
  "Ship_Player/PShip1",
  "Shot/_BulletParent",
  ...below("Item/", "BoxRewardItem", "EquipBookItem", "UserItem", "BattleItem", "GoldItem", "Enemy_HP", "Player_HP", "PaVik_eff_HuDun", "pavik09_eff_hudun", "PaVik_eff_Counter", "AroundShield", "Pick_Player", "Img_Reward", "MapParent", "mapItem", "line", "TreasureBoxItem"),
  ...below("Effect/Scene/",
    "PaVik_eff_buff_jiaxue", "PaVik_eff_shouji", "PaVik_eff_zhanji_siwang", "PaVik_eff_jingyingguai_siwang", "pavik_eff_baoji",
    "PaVik_eff_djsq_jinbi", "PaVik_eff_pavikdaojufankui", "PaVik_eff_zhanji_fuhuo", "pavik_eff_box_NengLiang",

    // Effects that are seen so often that loading them during the battle would be noticed
    "HitPoint", "HullHit", "BulletGone", "PowerUp", "Danger", "SalvoUp"),
].map((path, i) => ({ id: i + 1, path }));
