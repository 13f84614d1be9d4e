/*
 * Gives each row class of the configuration tables a loader of its own, through which other code
 * asks for rows by id or as a list. The loaders have no bodies: reading, caching, lookups and
 * server rows come from TableDictionary, whose static members exist separately for each pair of
 * type arguments. The row class's name is the key to everything: the text file below
 * GlobalConst.ConfigPath, the server's rows and the entries in BigTableCollector are all found by
 * it. A request for a row starts a missing load but doesn't wait for it, so code that needs rows
 * should first wait for the callback of InitDictionary, as L_ConfigManager does.
 */
namespace Proj_pavik;

/// <summary>
/// The class passes itself as the first argument, so that Instance is a loader of this type. The
/// compiler checks only that the two arguments fit each other: a copied line that keeps both
/// arguments of another table still compiles, and GetParam called through the new class then
/// returns the other table's rows.
/// </summary>
public sealed class FirstBattleTableDictionary : TableDictionary<FirstBattleTableDictionary, FirstBattleTable>;

/// <summary>
/// The file is GuideConfig.txt, after the row class and not after the loader. Renaming the loader
/// is a matter of code alone, while renaming GuideConfig needs a renamed file and a server that
/// uses the new name too.
/// </summary>
public sealed class GuideConfigDictionary : TableDictionary<GuideConfigDictionary, GuideConfig>;

public sealed class GuideGroupDictionary : TableDictionary<GuideGroupDictionary, GuideGroup>;

public sealed class PlayerAvatarDictionary : TableDictionary<PlayerAvatarDictionary, PlayerAvatar>;

public sealed class UINeedLoadInfoDictionary : TableDictionary<UINeedLoadInfoDictionary, UINeedLoadInfo>;

/// <summary>
/// L_ConfigManager.BeforeLoad requests this table before the login, outside the list of the joint
/// load. Once its rows are there, a further InitDictionary with a callback calls back at once and
/// reads nothing.
/// </summary>
public sealed class MyAudioInfoDictionary : TableDictionary<MyAudioInfoDictionary, MyAudioInfo>;

/// <summary>
/// When an id occurs twice in the file, the first row wins, because ReadRow uses TryAdd. Among the
/// server's rows the last one wins, because TempInit assigns by id. With rows A and B for id 5 in
/// the file and C from the server, GetParam(5) returns C.
/// </summary>
public sealed class VersionRewardDictionary : TableDictionary<VersionRewardDictionary, VersionReward>;

public sealed class PreloadAssetsDictionary : TableDictionary<PreloadAssetsDictionary, PreloadAssets>;

public sealed class DropPoolDictionary : TableDictionary<DropPoolDictionary, DropPool>;

public sealed class BotConfigDictionary : TableDictionary<BotConfigDictionary, BotConfig>;

public sealed class StarCollectDictionary : TableDictionary<StarCollectDictionary, StarCollect>;

public sealed class TipInfoDictionary : TableDictionary<TipInfoDictionary, TipInfo>;

public sealed class HighActionDictionary : TableDictionary<HighActionDictionary, HighAction>;

/// <summary>
/// OpenCollect exists once per loader, so turning it on here records the requested rows of
/// EquipmentBuff and of no other table.
/// </summary>
public sealed class EquipmentBuffDictionary : TableDictionary<EquipmentBuffDictionary, EquipmentBuff>;

public sealed class ModeBuffDictionary : TableDictionary<ModeBuffDictionary, ModeBuff>;

public sealed class PassFundDictionary : TableDictionary<PassFundDictionary, PassFund>;

public sealed class PiecePackConfigDictionary : TableDictionary<PiecePackConfigDictionary, PiecePackConfig>;

public sealed class ContinueReChargeConfigDictionary : TableDictionary<ContinueReChargeConfigDictionary, ContinueReChargeConfig>;

public sealed class PilotShopConfigDictionary : TableDictionary<PilotShopConfigDictionary, PilotShopConfig>;

/// <summary>
/// The lower-case "w" belongs to the file name Fortunewheel.txt, whereas the next table's is
/// FortuneWheelTop.txt. The names have to keep these different spellings.
/// </summary>
public sealed class FortunewheelDictionary : TableDictionary<FortunewheelDictionary, Fortunewheel>;

public sealed class FortuneWheelTopDictionary : TableDictionary<FortuneWheelTopDictionary, FortuneWheelTop>;

/// <summary>
/// The ids in this table are the base for the combined ids in the three wingman tables below, so
/// changing the id of a wingman means changing its rows there as well.
/// </summary>
public sealed class WingmanDictionary : TableDictionary<WingmanDictionary, Wingman>;

/// <summary>
/// Rows are found by a computed id: wingman 12 at level 5 is 12 * 10000 + 5 = 120005. Levels have
/// to stay below 10000, since level 10000 of wingman 12 would be 130000, which is level 0 of
/// wingman 13.
/// </summary>
public sealed class WingmanPropertiesDictionary : TableDictionary<WingmanPropertiesDictionary, WingmanProperties>;

/// <summary>
/// The last four digits are the number of stars, so 120005 is wingman 12 with 5 stars here, but
/// level 5 in WingmanProperties. Wingman.Trial holds such a combined id directly.
/// </summary>
public sealed class WingmanStarProDictionary : TableDictionary<WingmanStarProDictionary, WingmanStarPro>;

/// <summary>
/// Here the last four digits are the rank. An id taken from one of the other wingman tables may
/// well find a row, but one with another meaning.
/// </summary>
public sealed class WingmanRankUpDictionary : TableDictionary<WingmanRankUpDictionary, WingmanRankUp>;

public sealed class SupplyInfoDictionary : TableDictionary<SupplyInfoDictionary, SupplyInfo>;

public sealed class SupplyInfoExDictionary : TableDictionary<SupplyInfoExDictionary, SupplyInfoEx>;

public sealed class BoxRuleDictionary : TableDictionary<BoxRuleDictionary, BoxRule>;

public sealed class DailyGoodsDictionary : TableDictionary<DailyGoodsDictionary, DailyGoods>;

public sealed class MemberGiftPackDictionary : TableDictionary<MemberGiftPackDictionary, MemberGiftPack>;

public sealed class PrivilegeDictionary : TableDictionary<PrivilegeDictionary, Privilege>;

public sealed class ChargeInfosDictionary : TableDictionary<ChargeInfosDictionary, ChargeInfos>;

public sealed class AchievementDictionary : TableDictionary<AchievementDictionary, Achievement>;

public sealed class DailyQuestDictionary : TableDictionary<DailyQuestDictionary, DailyQuest>;

public sealed class ActivityLevelDictionary : TableDictionary<ActivityLevelDictionary, ActivityLevel>;

public sealed class ActivityWheelDictionary : TableDictionary<ActivityWheelDictionary, ActivityWheel>;

public sealed class EndlessLevelDictionary : TableDictionary<EndlessLevelDictionary, EndlessLevel>;

public sealed class EndlessRewardDictionary : TableDictionary<EndlessRewardDictionary, EndlessReward>;

public sealed class EndlessRankDictionary : TableDictionary<EndlessRankDictionary, EndlessRank>;

public sealed class EndlessMapPosDictionary : TableDictionary<EndlessMapPosDictionary, EndlessMapPos>;

public sealed class BossInfoDictionary : TableDictionary<BossInfoDictionary, BossInfo>;

public sealed class BossRewardDictionary : TableDictionary<BossRewardDictionary, BossReward>;

public sealed class BossFirstKillDictionary : TableDictionary<BossFirstKillDictionary, BossFirstKill>;

public sealed class TimerResetDictionary : TableDictionary<TimerResetDictionary, TimerReset>;

/// <summary>
/// GetParamList keeps the order of the file, and a server row with a known id takes the old row's
/// place. If the file has the ids 3, 1, 2 and the server sends 1 and 9, the list is 3, 1, 2, 9.
/// </summary>
public sealed class LoginRewardDictionary : TableDictionary<LoginRewardDictionary, LoginReward>;

public sealed class LTRewardDetailDictionary : TableDictionary<LTRewardDetailDictionary, LTRewardDetail>;

public sealed class LTConditionRewardDictionary : TableDictionary<LTConditionRewardDictionary, LTConditionReward>;

public sealed class MedalMissionDictionary : TableDictionary<MedalMissionDictionary, MedalMission>;

public sealed class MedalRewardDictionary : TableDictionary<MedalRewardDictionary, MedalReward>;

public sealed class MedalExpDictionary : TableDictionary<MedalExpDictionary, MedalExp>;

public sealed class MedalTimeDictionary : TableDictionary<MedalTimeDictionary, MedalTime>;

public sealed class JumpUICheckDictionary : TableDictionary<JumpUICheckDictionary, JumpUICheck>;

public sealed class ChapterDictionary : TableDictionary<ChapterDictionary, Chapter>;

public sealed class MissionDictionary : TableDictionary<MissionDictionary, Mission>;

/// <summary>
/// With OpenFirstBattleCollect on, InitAll puts this table ahead of ConfigTables.All, together with
/// EnemyConfig, EnemyTeam and Weapon. These four fit into the 8 reads of the first frame.
/// </summary>
public sealed class StageDictionary : TableDictionary<StageDictionary, Stage>;

/// <summary>
/// A line with broken JSON costs only its own row. The log names it by its place in the file, such
/// as NewInfinityConfig.txt(4) for the fourth line; empty lines are skipped but counted.
/// </summary>
public sealed class NewInfinityConfigDictionary : TableDictionary<NewInfinityConfigDictionary, NewInfinityConfig>;

public sealed class NewInfinityRankDictionary : TableDictionary<NewInfinityRankDictionary, NewInfinityRank>;

public sealed class NewInfinityPassDictionary : TableDictionary<NewInfinityPassDictionary, NewInfinityPass>;

public sealed class NIPassBonusDictionary : TableDictionary<NIPassBonusDictionary, NIPassBonus>;

public sealed class NIRankRewardDictionary : TableDictionary<NIRankRewardDictionary, NIRankReward>;

public sealed class GameHistoryDictionary : TableDictionary<GameHistoryDictionary, GameHistory>;

public sealed class PackStepRwdDictionary : TableDictionary<PackStepRwdDictionary, PackStepRwd>;

public sealed class DailyPackDictionary : TableDictionary<DailyPackDictionary, DailyPack>;

/// <summary>
/// If the file is missing, the table still counts as loaded, with only the server's rows if there
/// are any, and the callback still runs. Otherwise LoadTables would wait forever for this table.
/// </summary>
public sealed class OnlineRewardDictionary : TableDictionary<OnlineRewardDictionary, OnlineReward>;

public sealed class ResourceChallengeDictionary : TableDictionary<ResourceChallengeDictionary, ResourceChallenge>;

public sealed class InfinityStageDictionary : TableDictionary<InfinityStageDictionary, InfinityStage>;

public sealed class InfinityWaveDictionary : TableDictionary<InfinityWaveDictionary, InfinityWave>;

public sealed class InfinityRateDictionary : TableDictionary<InfinityRateDictionary, InfinityRate>;

public sealed class KillStageInfoDictionary : TableDictionary<KillStageInfoDictionary, KillStageInfo>;

public sealed class ExChapterDictionary : TableDictionary<ExChapterDictionary, ExChapter>;

public sealed class ExMainMissionDictionary : TableDictionary<ExMainMissionDictionary, ExMainMission>;

public sealed class ExNPCDictionary : TableDictionary<ExNPCDictionary, ExNPC>;

public sealed class ExploreCDRewardDictionary : TableDictionary<ExploreCDRewardDictionary, ExploreCDReward>;

public sealed class ExploreMapPosDictionary : TableDictionary<ExploreMapPosDictionary, ExploreMapPos>;

public sealed class ExploreMapCityDictionary : TableDictionary<ExploreMapCityDictionary, ExploreMapCity>;

public sealed class ExEventDictionary : TableDictionary<ExEventDictionary, ExEvent>;

public sealed class EventOptionDictionary : TableDictionary<EventOptionDictionary, EventOption>;

public sealed class ExploreMapPointDictionary : TableDictionary<ExploreMapPointDictionary, ExploreMapPoint>;

public sealed class SmuggleItemDetailDictionary : TableDictionary<SmuggleItemDetailDictionary, SmuggleItemDetail>;

public sealed class ExploreShopDictionary : TableDictionary<ExploreShopDictionary, ExploreShop>;

/// <summary>
/// The spelling "Unock" is part of the file name, so correcting it in the class alone would leave
/// the table without its file.
/// </summary>
public sealed class ExploreBoxUnockDictionary : TableDictionary<ExploreBoxUnockDictionary, ExploreBoxUnock>;

public sealed class ExploreBoxDictionary : TableDictionary<ExploreBoxDictionary, ExploreBox>;

/// <summary>
/// The row class is written in lower case, and so is its file, military.txt. Ranks start at 1, so
/// GetParam(0) returns null without logging anything, while an unknown rank such as 999 is logged.
/// </summary>
public sealed class militaryDictionary : TableDictionary<militaryDictionary, military>;

public sealed class ShipRaceDictionary : TableDictionary<ShipRaceDictionary, ShipRace>;

public sealed class MissionRandomPrizeDictionary : TableDictionary<MissionRandomPrizeDictionary, MissionRandomPrize>;

public sealed class MissionBoardDictionary : TableDictionary<MissionBoardDictionary, MissionBoard>;

public sealed class PvpRankConfigDictionary : TableDictionary<PvpRankConfigDictionary, PvpRankConfig>;

public sealed class PvpWaveConfigDictionary : TableDictionary<PvpWaveConfigDictionary, PvpWaveConfig>;

public sealed class PvpMonsterConfigDictionary : TableDictionary<PvpMonsterConfigDictionary, PvpMonsterConfig>;

public sealed class PvpRobotConfigDictionary : TableDictionary<PvpRobotConfigDictionary, PvpRobotConfig>;

public sealed class PvpRankRewardDictionary : TableDictionary<PvpRankRewardDictionary, PvpRankReward>;

public sealed class SevenSignMissionDictionary : TableDictionary<SevenSignMissionDictionary, SevenSignMission>;

public sealed class SevenSignScoreDictionary : TableDictionary<SevenSignScoreDictionary, SevenSignScore>;

public sealed class BannerInfoDictionary : TableDictionary<BannerInfoDictionary, BannerInfo>;

public sealed class ShipShowDataDictionary : TableDictionary<ShipShowDataDictionary, ShipShowData>;

public sealed class PlayerShipDictionary : TableDictionary<PlayerShipDictionary, PlayerShip>;

public sealed class PlayerShipWeaponDictionary : TableDictionary<PlayerShipWeaponDictionary, PlayerShipWeapon>;

public sealed class PlayerRankUpDictionary : TableDictionary<PlayerRankUpDictionary, PlayerRankUp>;

public sealed class ShipUpLevelConfigDictionary : TableDictionary<ShipUpLevelConfigDictionary, ShipUpLevelConfig>;

public sealed class ActivityMasterConfigDictionary : TableDictionary<ActivityMasterConfigDictionary, ActivityMasterConfig>;

public sealed class ActPieceMissionDictionary : TableDictionary<ActPieceMissionDictionary, ActPieceMission>;

public sealed class ActPiecePayDictionary : TableDictionary<ActPiecePayDictionary, ActPiecePay>;

public sealed class CallOfShipActDictionary : TableDictionary<CallOfShipActDictionary, CallOfShipAct>;

public sealed class CallOfShipActPackDictionary : TableDictionary<CallOfShipActPackDictionary, CallOfShipActPack>;

public sealed class CallOfShipMissionDictionary : TableDictionary<CallOfShipMissionDictionary, CallOfShipMission>;

public sealed class CallOfShipActShopDictionary : TableDictionary<CallOfShipActShopDictionary, CallOfShipActShop>;

public sealed class ShipUpstarActDictionary : TableDictionary<ShipUpstarActDictionary, ShipUpstarAct>;

/// <summary>
/// UpstarActMission gets its id by way of ShipGoal, which therefore has to remain a ConfigRow;
/// otherwise the constraint on TRow fails.
/// </summary>
public sealed class UpstarActMissionDictionary : TableDictionary<UpstarActMissionDictionary, UpstarActMission>;

public sealed class UniversalDrawConfigDictionary : TableDictionary<UniversalDrawConfigDictionary, UniversalDrawConfig>;

public sealed class PilotShowConfigDictionary : TableDictionary<PilotShowConfigDictionary, PilotShowConfig>;

public sealed class PilotStarConfigDictionary : TableDictionary<PilotStarConfigDictionary, PilotStarConfig>;

public sealed class PilotLevelConfigDictionary : TableDictionary<PilotLevelConfigDictionary, PilotLevelConfig>;

public sealed class PilotHandBookConfigDictionary : TableDictionary<PilotHandBookConfigDictionary, PilotHandBookConfig>;

public sealed class PilotGroupRankDictionary : TableDictionary<PilotGroupRankDictionary, PilotGroupRank>;

public sealed class PilotCollectRewardDictionary : TableDictionary<PilotCollectRewardDictionary, PilotCollectReward>;

public sealed class InterpereBuffConfigDictionary : TableDictionary<InterpereBuffConfigDictionary, InterpereBuffConfig>;

public sealed class SurPvpRankConfigDictionary : TableDictionary<SurPvpRankConfigDictionary, SurPvpRankConfig>;

public sealed class SurPvpEmojiConfigDictionary : TableDictionary<SurPvpEmojiConfigDictionary, SurPvpEmojiConfig>;

public sealed class SurPvpRewardConfigDictionary : TableDictionary<SurPvpRewardConfigDictionary, SurPvpRewardConfig>;

/// <summary>
/// Is requested first in the joint load when OpenFirstBattleCollect is on, because AllTable is
/// worked through in the order in which tables were added.
/// </summary>
public sealed class EnemyConfigDictionary : TableDictionary<EnemyConfigDictionary, EnemyConfig>;

public sealed class EnemyTeamDictionary : TableDictionary<EnemyTeamDictionary, EnemyTeam>;

public sealed class MoveActionRefDictionary : TableDictionary<MoveActionRefDictionary, MoveActionRef>;

public sealed class BossWeaponDictionary : TableDictionary<BossWeaponDictionary, BossWeapon>;

/// <summary>
/// Of the weapon tables, this is the one that InitAll names for the early group; BossWeapon,
/// ExtraWeapon and PlayerShipWeapon aren't in it.
/// </summary>
public sealed class WeaponDictionary : TableDictionary<WeaponDictionary, Weapon>;

public sealed class WarnlineDictionary : TableDictionary<WarnlineDictionary, Warnline>;

public sealed class BattleBuffDictionary : TableDictionary<BattleBuffDictionary, BattleBuff>;

public sealed class ExtraWeaponDictionary : TableDictionary<ExtraWeaponDictionary, ExtraWeapon>;

public sealed class EquipmentDictionary : TableDictionary<EquipmentDictionary, Equipment>;

public sealed class BattleItemDictionary : TableDictionary<BattleItemDictionary, BattleItem>;

public sealed class SupportItemDictionary : TableDictionary<SupportItemDictionary, SupportItem>;

public sealed class EquipSuitDictionary : TableDictionary<EquipSuitDictionary, EquipSuit>;

/// <summary>
/// GetParam hands out the shared row, so changing its propEffect2 or propEffect4 would change the
/// bonus for all callers. GetNewParam copies these as well and suits code that adds to them.
/// </summary>
public sealed class SuitPropDictionary : TableDictionary<SuitPropDictionary, SuitProp>;

public sealed class EquipmentUpInfoDictionary : TableDictionary<EquipmentUpInfoDictionary, EquipmentUpInfo>;

public sealed class STRItemDictionary : TableDictionary<STRItemDictionary, STRItem>;

public sealed class SlotInfoDictionary : TableDictionary<SlotInfoDictionary, SlotInfo>;

/// <summary>
/// The id is the slot's number, so slot 3 is GetParam(3). The result can be null for a slot without
/// a row, which callers have to check before they use Price or missionID.
/// </summary>
public sealed class SlotUnockDictionary : TableDictionary<SlotUnockDictionary, SlotUnock>;
