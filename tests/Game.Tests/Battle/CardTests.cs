/*
 * Takes each card in a running battle, compares a text description of the ship before and after,
 * and lists the cards that changed nothing. A second test checks for every wave of the stages with
 * card offers whether the boss hunter card is offered. Both rely on static battle state, so the
 * constructor must start a battle and wait for it before Ship can be read. Both ask
 * IsOfferedAtHalfHealth, which also changes the ship's health.
 */
using CommonMobaBattleSystem;
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Tests that every card that battles offer has an effect, even on a ship that has all skills.</summary>
public sealed class CardTests : IDisposable
{
    private const int MaxTimesTaken = 2;
    private const int BossHunterCardId = 7;

    // Rows with higher ids don't give skills to ships but take them away.
    private const int LastSkillId = 9999;

    private readonly PlayerRun player = new();

    public CardTests()
    {
        // In the test mode, no enemy comes unless one is chosen, not even the boss of this mission.
        HomeControl.I.EnterBattle(1005, [], BattleMode.TestMode);
        player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
    }

    /// <summary>
    /// This is read anew each time, because a card can exchange the player's ship.
    /// </summary>
    private static RunTimeShip_P Ship => StageDataManager.RuntimePlayer!;

    public void Dispose() => player.Dispose();

    [Fact]
    public void EveryCardHasAnEffectEachTimeItIsOfferedEvenWithAllSkills()
    {
        var skills = EquipmentBuffDictionary.GetParamList()
            .FindAll(static skill => skill.id <= LastSkillId)
            .SelectMany(static skill => skill.buffEffects).ToList();
        // No effect may occur twice in the skills, so adding all of them gives each one exactly
        // once.
        Assert.Equal(skills.Distinct(), skills);
        skills.ForEach(static effect => Ship.AddBuff(effect));

        // Failures are collected, so one run names all cards without an effect.
        var idle = new List<string>();
        foreach (var card in BattleBuffDictionary.GetParamList())
        {
            var taken = 0;
            for (; taken < MaxTimesTaken && IsOfferedAtHalfHealth(card); taken++)
            {
                // The description is taken after the offer check, which has just set the health to
                // half. This leaves room for healing to show.
                var before = DescribeShip();
                TakeCard(card);
                if (DescribeShip() == before)
                    idle.Add($"{card.id} {card.Des}, taken {taken} times before");
            }

            if (taken == 0)
                idle.Add($"{card.id} {card.Des} is never offered");
            // Without this, the card's buff would still be on the ship when the next card is
            // judged.
            Ship.RemoveBuff(card.BuffID);
        }

        Assert.Empty(idle);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheBossHunterCardIsOfferedOnlyIfABossIsStillToCome()
    {
        var card = BattleBuffDictionary.GetParam(BossHunterCardId)!;
        // The offer must match whether a later wave is marked 1. With marks 0, 1, 0 the card is
        // offered after wave 0 but not after wave 1.
        var wrong = (from stage in StageDictionary.GetParamList()
                     where stage.enemyTeamIDs.Any(DropsCardOffer)
                     from wave in Enumerable.Range(0, stage.waveCount)
                     where IsOfferedAfter(stage, wave) != stage.Vibe.Skip(wave + 1).Contains(1)
                     select $"{stage.id}, wave {wave}").ToList();
        Assert.Empty(wrong);

        bool IsOfferedAfter(Stage stage, int wave)
        {
            (StageConstData.C_Stage, StageDataManager.CurWave) = (stage, wave);
            return IsOfferedAtHalfHealth(card);
        }
    }

    /// <summary>
    /// Follows a wave through its teams and their enemies to the actions that run when an enemy
    /// dies.
    /// </summary>
    private static bool DropsCardOffer(ChildWaveArray wave)
        => (from team in wave.ChildWaves
            from enemy in EnemyTeamDictionary.GetParam(team.EnemyTeamID)!.enemyIDs
            from effect in EnemyConfigDictionary.GetParam(enemy)!.DeathAttack
            from action in HighActionDictionary.GetParam(effect)!.BaseActions
            select action.name).Contains(ActionKey.BA_AddBattleBuff);

    private static bool IsOfferedAtHalfHealth(BattleBuff card)
    {
        // The update takes a difference: with 80 of 100 health it adds 50 - 80 = -30.
        Ship.HP.UpdateValueCur((Ship.HP.GetValueMax() / 2) - Ship.GetHP());
        // Check type 0 has no limit. Otherwise the comparison includes the limit, so a count of 1
        // still allows a second offer.
        return DetermineInterpreter.Interpreter(card.Determine, Ship)
            && (card.CheckType == 0 || BattleBuffControl.I.GetBattleBuffTimes(card.id) <= card.BuffCount);
    }

    private void TakeCard(BattleBuff card)
    {
        var action = HighActionDictionary.GetParam(card.BuffID)!;
        BattleBuffControl.I.AddBattleBuffTimes(card.id);
        BattleActionInterpreter.InterpreterHighAction(Ship, action);
        // The trial ship arrives over several frames, and describing the ship earlier would show
        // the old one.
        if (action.BaseActions is [{ name: ActionKey.BA_TryShipAsync }, ..])
            player.Game.RunUntil(static () => StageDataManager.isTrialShip);
    }

    /// <summary>Everything that a card can change, as one text.</summary>
    private static string DescribeShip()
    {
        var view = Ship.GetShipView();
        return string.Join(' ', [
            StageDataManager.PlayerShipID, Ship.GetHP(), Ship.DefensePer.GetValueMax(), Ship.DodgePer.GetValueMax(),
            Ship.AtkAddPlus.GetValueMax(), Ship.ATKSpeedPlus!.GetValueMax(), Ship.CritPer.GetValueMax(),
            Ship.BossEnerjyPlus.GetValueMax(), Ship.GoldAddPlus.GetValueMax(),
            Ship.FixTimeBuffDic.Count + Ship.TriggerBuffDic.Count, view.SceneObject.GetComponentsInChildren<BulletClearTrigger>().Count,
            .. ExtraWeaponDictionary.GetParamList().Select(static row => row.seriesId).Distinct().Select(view.CheckExtraWeaponLv).Cast<object>(),
        ]);
    }
}
