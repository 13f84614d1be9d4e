/*
 * Selects the test that DetermineInterpreter.IsConditionMet makes, and with it the number and
 * meaning of the condition's arguments.
 */
namespace Proj_pavik;

/// <summary>The kinds of conditions that table rows can have.</summary>
public enum DetermineKey
{
    None = 0,
    Less = 1,
    Equal = 2,
    /// <summary>
    /// Equal values also meet it, so 5 against 5 holds.
    /// </summary>
    Greater = 3,
    Probability = 4,
    RiskLevel = 5,
    HasBuff = 6,
    NotHasBuff = 7,
    Between = 10,
    ShipUnFight = 20,
    ShipFight = 21,
    AutoBattle = 22,
    OwnNoAD = 30,
    OwnShip = 31,
    /// <summary>
    /// Compares with the version in which the save was created.
    /// </summary>
    Version = 32,
    GameModel = 33,
    AutoBattlePrivilege = 34,
    Act_HasReward = 51,
    Act_IsActNotOpen = 61,
    Act_IsPassLevel = 62,
    Act_TimeCheck1 = 71,
    Act_TimeCheck2 = 72,
    Act_TimeCheck3 = 73,
    Act_TimeCheck4 = 74,
    ShipUpStar = 81,
    ExploreBoxNotFull = 301,
    ExploreEventCount = 302,
}
