/*
 * Gives each row class of the game's configuration a table class of its own, so that code can name
 * a table by type. No class here has a body: loading, storing and looking up are left to the
 * shared base ConfigTable, and a declaration only supplies two type arguments. The first is the
 * declaring class itself, the second the row class, which derives from ConfigRow where a table's
 * rows are plain records. The classes share no code or order with one another, so a new table
 * needs just one more line of the same shape, with both arguments changed.
 */
namespace Proj_pavik;

/// <summary>
/// The class passes itself as the first argument so that the base is a different closed type for
/// each table. In C# a generic class has separate static fields for each set of type arguments, so
/// whatever static state the base keeps for this table is not shared with, say,
/// GuideConfigDictionary. When copying a line, change the name in both places, or two tables would
/// be built on the same first argument.
/// </summary>
public sealed class FirstBattleTableDictionary : ConfigTable<FirstBattleTableDictionary, FirstBattleTable>;

/// <summary>
/// GuideConfig adds no members to ConfigRow, as with many of the row classes used below. Code that
/// takes a row from such a table can read only what ConfigRow itself offers, until fields are added
/// to the row class.
/// </summary>
public sealed class GuideConfigDictionary : ConfigTable<GuideConfigDictionary, GuideConfig>;

public sealed class GuideGroupDictionary : ConfigTable<GuideGroupDictionary, GuideGroup>;

public sealed class PlayerAvatarDictionary : ConfigTable<PlayerAvatarDictionary, PlayerAvatar>;

public sealed class UINeedLoadInfoDictionary : ConfigTable<UINeedLoadInfoDictionary, UINeedLoadInfo>;

public sealed class MyAudioInfoDictionary : ConfigTable<MyAudioInfoDictionary, MyAudioInfo>;

public sealed class VersionRewardDictionary : ConfigTable<VersionRewardDictionary, VersionReward>;

public sealed class PreloadAssetsDictionary : ConfigTable<PreloadAssetsDictionary, PreloadAssets>;

public sealed class DropPoolDictionary : ConfigTable<DropPoolDictionary, DropPool>;

public sealed class BotConfigDictionary : ConfigTable<BotConfigDictionary, BotConfig>;

public sealed class StarCollectDictionary : ConfigTable<StarCollectDictionary, StarCollect>;

public sealed class TipInfoDictionary : ConfigTable<TipInfoDictionary, TipInfo>;

public sealed class HighActionDictionary : ConfigTable<HighActionDictionary, HighAction>;

public sealed class EquipmentBuffDictionary : ConfigTable<EquipmentBuffDictionary, EquipmentBuff>;

public sealed class ModeBuffDictionary : ConfigTable<ModeBuffDictionary, ModeBuff>;

public sealed class PassFundDictionary : ConfigTable<PassFundDictionary, PassFund>;

/// <summary>
/// Rewards is one flat array, so it must be read two entries at a time: 5, 10, 7, 1 means ten of
/// item 5 and one of item 7. An odd length would leave the last item without a count. The array
/// starts out empty rather than null, so a pack with no rewards set gives a loop of no rounds.
/// </summary>
public sealed class PiecePackConfigDictionary : ConfigTable<PiecePackConfigDictionary, PiecePackConfig>;

public sealed class ContinueReChargeConfigDictionary : ConfigTable<ContinueReChargeConfigDictionary, ContinueReChargeConfig>;

public sealed class PilotShopConfigDictionary : ConfigTable<PilotShopConfigDictionary, PilotShopConfig>;

/// <summary>
/// The row class is spelt with a small "w", unlike FortuneWheelTop below. C# tells names apart by
/// case, so the two spellings cannot be swapped.
/// </summary>
public sealed class FortunewheelDictionary : ConfigTable<FortunewheelDictionary, Fortunewheel>;

public sealed class FortuneWheelTopDictionary : ConfigTable<FortuneWheelTopDictionary, FortuneWheelTop>;

/// <summary>
/// Prefab holds only the part of the path below "MiniShip_Player/", so the folder has to be put in
/// front before the model can be loaded. It is an empty string, not null, when nothing was set.
/// </summary>
public sealed class WingmanDictionary : ConfigTable<WingmanDictionary, Wingman>;

public sealed class WingmanPropertiesDictionary : ConfigTable<WingmanPropertiesDictionary, WingmanProperties>;

/// <summary>
/// A row stands for a wingman at one star count, so the same WingmanID can occur in several rows.
/// Searching by WingmanID alone can therefore find more than one match.
/// </summary>
public sealed class WingmanStarProDictionary : ConfigTable<WingmanStarProDictionary, WingmanStarPro>;

/// <summary>
/// The row id packs two numbers: wingman 3 at rank 2 is 3 * 10000 + 2 = 30002. Dividing by 10000
/// gives the wingman back and the remainder gives the rank. This holds only while ranks stay below
/// 10000, since a larger one would run into the next wingman's ids.
/// </summary>
public sealed class WingmanRankUpDictionary : ConfigTable<WingmanRankUpDictionary, WingmanRankUp>;

public sealed class SupplyInfoDictionary : ConfigTable<SupplyInfoDictionary, SupplyInfo>;

public sealed class SupplyInfoExDictionary : ConfigTable<SupplyInfoExDictionary, SupplyInfoEx>;

public sealed class BoxRuleDictionary : ConfigTable<BoxRuleDictionary, BoxRule>;

public sealed class DailyGoodsDictionary : ConfigTable<DailyGoodsDictionary, DailyGoods>;

public sealed class MemberGiftPackDictionary : ConfigTable<MemberGiftPackDictionary, MemberGiftPack>;

public sealed class PrivilegeDictionary : ConfigTable<PrivilegeDictionary, Privilege>;

public sealed class ChargeInfosDictionary : ConfigTable<ChargeInfosDictionary, ChargeInfos>;

public sealed class AchievementDictionary : ConfigTable<AchievementDictionary, Achievement>;

/// <summary>
/// A quest's key names the play counter it measures, and type decides how that counter is read: 1
/// means that it runs on across days. The activity a quest brings, activeUp, is counted in the same
/// points that the boxes of ActivityLevelDictionary ask for, so changing one table's amounts shifts
/// how soon the other's boxes open.
/// </summary>
public sealed class DailyQuestDictionary : ConfigTable<DailyQuestDictionary, DailyQuest>;

/// <summary>
/// A box's place does not name a row by itself, because LimitLevel lets another row take over the
/// same place from a later mission on. With rows for place 0 at limits 1 and 20, a player at
/// mission 15 has the first and one at mission 20 the second. Places run from 0 to 3, and boxReward
/// is read in pairs of item and count.
/// </summary>
public sealed class ActivityLevelDictionary : ConfigTable<ActivityLevelDictionary, ActivityLevel>;

public sealed class ActivityWheelDictionary : ConfigTable<ActivityWheelDictionary, ActivityWheel>;

public sealed class EndlessLevelDictionary : ConfigTable<EndlessLevelDictionary, EndlessLevel>;

public sealed class EndlessRewardDictionary : ConfigTable<EndlessRewardDictionary, EndlessReward>;

public sealed class EndlessRankDictionary : ConfigTable<EndlessRankDictionary, EndlessRank>;

public sealed class EndlessMapPosDictionary : ConfigTable<EndlessMapPosDictionary, EndlessMapPos>;

public sealed class BossInfoDictionary : ConfigTable<BossInfoDictionary, BossInfo>;

public sealed class BossRewardDictionary : ConfigTable<BossRewardDictionary, BossReward>;

public sealed class BossFirstKillDictionary : ConfigTable<BossFirstKillDictionary, BossFirstKill>;

public sealed class TimerResetDictionary : ConfigTable<TimerResetDictionary, TimerReset>;

public sealed class LoginRewardDictionary : ConfigTable<LoginRewardDictionary, LoginReward>;

public sealed class LTRewardDetailDictionary : ConfigTable<LTRewardDetailDictionary, LTRewardDetail>;

public sealed class LTConditionRewardDictionary : ConfigTable<LTConditionRewardDictionary, LTConditionReward>;

public sealed class MedalMissionDictionary : ConfigTable<MedalMissionDictionary, MedalMission>;

public sealed class MedalRewardDictionary : ConfigTable<MedalRewardDictionary, MedalReward>;

public sealed class MedalExpDictionary : ConfigTable<MedalExpDictionary, MedalExp>;

public sealed class MedalTimeDictionary : ConfigTable<MedalTimeDictionary, MedalTime>;

public sealed class JumpUICheckDictionary : ConfigTable<JumpUICheckDictionary, JumpUICheck>;

public sealed class ChapterDictionary : ConfigTable<ChapterDictionary, Chapter>;

public sealed class MissionDictionary : ConfigTable<MissionDictionary, Mission>;

public sealed class StageDictionary : ConfigTable<StageDictionary, Stage>;

public sealed class NewInfinityConfigDictionary : ConfigTable<NewInfinityConfigDictionary, NewInfinityConfig>;

public sealed class NewInfinityRankDictionary : ConfigTable<NewInfinityRankDictionary, NewInfinityRank>;

public sealed class NewInfinityPassDictionary : ConfigTable<NewInfinityPassDictionary, NewInfinityPass>;

public sealed class NIPassBonusDictionary : ConfigTable<NIPassBonusDictionary, NIPassBonus>;

public sealed class NIRankRewardDictionary : ConfigTable<NIRankRewardDictionary, NIRankReward>;

public sealed class GameHistoryDictionary : ConfigTable<GameHistoryDictionary, GameHistory>;

public sealed class PackStepRwdDictionary : ConfigTable<PackStepRwdDictionary, PackStepRwd>;

public sealed class DailyPackDictionary : ConfigTable<DailyPackDictionary, DailyPack>;

public sealed class OnlineRewardDictionary : ConfigTable<OnlineRewardDictionary, OnlineReward>;

public sealed class ResourceChallengeDictionary : ConfigTable<ResourceChallengeDictionary, ResourceChallenge>;

public sealed class InfinityStageDictionary : ConfigTable<InfinityStageDictionary, InfinityStage>;

public sealed class InfinityWaveDictionary : ConfigTable<InfinityWaveDictionary, InfinityWave>;

public sealed class InfinityRateDictionary : ConfigTable<InfinityRateDictionary, InfinityRate>;

public sealed class KillStageInfoDictionary : ConfigTable<KillStageInfoDictionary, KillStageInfo>;

public sealed class ExChapterDictionary : ConfigTable<ExChapterDictionary, ExChapter>;

public sealed class ExMainMissionDictionary : ConfigTable<ExMainMissionDictionary, ExMainMission>;

public sealed class ExNPCDictionary : ConfigTable<ExNPCDictionary, ExNPC>;

public sealed class ExploreCDRewardDictionary : ConfigTable<ExploreCDRewardDictionary, ExploreCDReward>;

public sealed class ExploreMapPosDictionary : ConfigTable<ExploreMapPosDictionary, ExploreMapPos>;

public sealed class ExploreMapCityDictionary : ConfigTable<ExploreMapCityDictionary, ExploreMapCity>;

public sealed class ExEventDictionary : ConfigTable<ExEventDictionary, ExEvent>;

public sealed class EventOptionDictionary : ConfigTable<EventOptionDictionary, EventOption>;

public sealed class ExploreMapPointDictionary : ConfigTable<ExploreMapPointDictionary, ExploreMapPoint>;

public sealed class SmuggleItemDetailDictionary : ConfigTable<SmuggleItemDetailDictionary, SmuggleItemDetail>;

public sealed class ExploreShopDictionary : ConfigTable<ExploreShopDictionary, ExploreShop>;

public sealed class ExploreBoxUnockDictionary : ConfigTable<ExploreBoxUnockDictionary, ExploreBoxUnock>;

public sealed class ExploreBoxDictionary : ConfigTable<ExploreBoxDictionary, ExploreBox>;

/// <summary>
/// The small first letter follows the row class military, and both type arguments depend on that
/// exact spelling.
/// </summary>
public sealed class militaryDictionary : ConfigTable<militaryDictionary, military>;

public sealed class ShipRaceDictionary : ConfigTable<ShipRaceDictionary, ShipRace>;

public sealed class MissionRandomPrizeDictionary : ConfigTable<MissionRandomPrizeDictionary, MissionRandomPrize>;

public sealed class MissionBoardDictionary : ConfigTable<MissionBoardDictionary, MissionBoard>;

public sealed class PvpRankConfigDictionary : ConfigTable<PvpRankConfigDictionary, PvpRankConfig>;

public sealed class PvpWaveConfigDictionary : ConfigTable<PvpWaveConfigDictionary, PvpWaveConfig>;

public sealed class PvpMonsterConfigDictionary : ConfigTable<PvpMonsterConfigDictionary, PvpMonsterConfig>;

public sealed class PvpRobotConfigDictionary : ConfigTable<PvpRobotConfigDictionary, PvpRobotConfig>;

public sealed class PvpRankRewardDictionary : ConfigTable<PvpRankRewardDictionary, PvpRankReward>;

public sealed class SevenSignMissionDictionary : ConfigTable<SevenSignMissionDictionary, SevenSignMission>;

public sealed class SevenSignScoreDictionary : ConfigTable<SevenSignScoreDictionary, SevenSignScore>;

public sealed class BannerInfoDictionary : ConfigTable<BannerInfoDictionary, BannerInfo>;

public sealed class ShipShowDataDictionary : ConfigTable<ShipShowDataDictionary, ShipShowData>;

public sealed class PlayerShipDictionary : ConfigTable<PlayerShipDictionary, PlayerShip>;

public sealed class PlayerShipWeaponDictionary : ConfigTable<PlayerShipWeaponDictionary, PlayerShipWeapon>;

/// <summary>
/// The row id is the ship's id plus 100 for each rank, so ship 7 at rank 3 is 7 + 300 = 307. Unlike
/// the wingmen's ids, this sum cannot be split safely without knowing the ship: ids that lie a
/// multiple of 100 apart can meet, as 7 at rank 3 and 107 at rank 2 both give 307. ShipID and Rank
/// in the row tell which is meant.
/// </summary>
public sealed class PlayerRankUpDictionary : ConfigTable<PlayerRankUpDictionary, PlayerRankUp>;

public sealed class ShipUpLevelConfigDictionary : ConfigTable<ShipUpLevelConfigDictionary, ShipUpLevelConfig>;

public sealed class ActivityMasterConfigDictionary : ConfigTable<ActivityMasterConfigDictionary, ActivityMasterConfig>;

public sealed class ActPieceMissionDictionary : ConfigTable<ActPieceMissionDictionary, ActPieceMission>;

public sealed class ActPiecePayDictionary : ConfigTable<ActPiecePayDictionary, ActPiecePay>;

public sealed class CallOfShipActDictionary : ConfigTable<CallOfShipActDictionary, CallOfShipAct>;

public sealed class CallOfShipActPackDictionary : ConfigTable<CallOfShipActPackDictionary, CallOfShipActPack>;

/// <summary>
/// The ids count from 1, so a position in a list that starts at 0 is one less than the id: the
/// third mission has id 3 and position 2. Type_ names the play counter whose value is the mission's
/// progress.
/// </summary>
public sealed class CallOfShipMissionDictionary : ConfigTable<CallOfShipMissionDictionary, CallOfShipMission>;

public sealed class CallOfShipActShopDictionary : ConfigTable<CallOfShipActShopDictionary, CallOfShipActShop>;

public sealed class ShipUpstarActDictionary : ConfigTable<ShipUpstarActDictionary, ShipUpstarAct>;

public sealed class UpstarActMissionDictionary : ConfigTable<UpstarActMissionDictionary, UpstarActMission>;

public sealed class UniversalDrawConfigDictionary : ConfigTable<UniversalDrawConfigDictionary, UniversalDrawConfig>;

public sealed class PilotShowConfigDictionary : ConfigTable<PilotShowConfigDictionary, PilotShowConfig>;

public sealed class PilotStarConfigDictionary : ConfigTable<PilotStarConfigDictionary, PilotStarConfig>;

public sealed class PilotLevelConfigDictionary : ConfigTable<PilotLevelConfigDictionary, PilotLevelConfig>;

public sealed class PilotHandBookConfigDictionary : ConfigTable<PilotHandBookConfigDictionary, PilotHandBookConfig>;

public sealed class PilotGroupRankDictionary : ConfigTable<PilotGroupRankDictionary, PilotGroupRank>;

public sealed class PilotCollectRewardDictionary : ConfigTable<PilotCollectRewardDictionary, PilotCollectReward>;

public sealed class InterpereBuffConfigDictionary : ConfigTable<InterpereBuffConfigDictionary, InterpereBuffConfig>;

public sealed class SurPvpRankConfigDictionary : ConfigTable<SurPvpRankConfigDictionary, SurPvpRankConfig>;

public sealed class SurPvpEmojiConfigDictionary : ConfigTable<SurPvpEmojiConfigDictionary, SurPvpEmojiConfig>;

public sealed class SurPvpRewardConfigDictionary : ConfigTable<SurPvpRewardConfigDictionary, SurPvpRewardConfig>;

public sealed class EnemyConfigDictionary : ConfigTable<EnemyConfigDictionary, EnemyConfig>;

public sealed class EnemyTeamDictionary : ConfigTable<EnemyTeamDictionary, EnemyTeam>;

public sealed class MoveActionRefDictionary : ConfigTable<MoveActionRefDictionary, MoveActionRef>;

/// <summary>
/// The phases in BossSkillInfo carry WeaponInfo objects, not BossWeapon rows, so the two types
/// cannot stand in for each other.
/// </summary>
public sealed class BossWeaponDictionary : ConfigTable<BossWeaponDictionary, BossWeapon>;

public sealed class WeaponDictionary : ConfigTable<WeaponDictionary, Weapon>;

public sealed class WarnlineDictionary : ConfigTable<WarnlineDictionary, Warnline>;

public sealed class BattleBuffDictionary : ConfigTable<BattleBuffDictionary, BattleBuff>;

public sealed class ExtraWeaponDictionary : ConfigTable<ExtraWeaponDictionary, ExtraWeapon>;

public sealed class EquipmentDictionary : ConfigTable<EquipmentDictionary, Equipment>;

public sealed class BattleItemDictionary : ConfigTable<BattleItemDictionary, BattleItem>;

public sealed class SupportItemDictionary : ConfigTable<SupportItemDictionary, SupportItem>;

public sealed class EquipSuitDictionary : ConfigTable<EquipSuitDictionary, EquipSuit>;

public sealed class SuitPropDictionary : ConfigTable<SuitPropDictionary, SuitProp>;

public sealed class EquipmentUpInfoDictionary : ConfigTable<EquipmentUpInfoDictionary, EquipmentUpInfo>;

public sealed class STRItemDictionary : ConfigTable<STRItemDictionary, STRItem>;

public sealed class SlotInfoDictionary : ConfigTable<SlotInfoDictionary, SlotInfo>;

/// <summary>
/// The spelling "Unock" is the same in the row class and in the table name given there. Renaming
/// the code alone would make it differ from the name of the table.
/// </summary>
public sealed class SlotUnockDictionary : ConfigTable<SlotUnockDictionary, SlotUnock>;
