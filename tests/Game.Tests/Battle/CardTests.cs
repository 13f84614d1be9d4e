using CommonMobaBattleSystem;
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>The cards that battles offer, for a ship that has something of everything.</summary>
public sealed class CardTests : IDisposable
{
    private const int MostTaken = 2;

    // Those above take ships' skills back.
    private const int LastSkill = 9999;

    private readonly PlayerRun player = new();

    public CardTests()
    {
        // In this mode nobody comes unless somebody is chosen.
        HomeControl.I.EnterBattle(1001, [], BattleMode.TestMode);
        player.Game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
    }

    private static RunTimeShip_P Ship => StageDataManager.RuntimePlayer!;

    public void Dispose() => player.Dispose();

    [Fact]
    public void EachAddsBesideAllSkillsAndAsOftenAsItIsOffered()
    {
        var skills = EquipmentBuffDictionary.GetParamList().FindAll(static skill => skill.id <= LastSkill).SelectMany(static skill => skill.buffEffects).ToList();
        Assert.Equal(skills.Distinct(), skills);
        skills.ForEach(static effect => Ship.AddBuff(effect));

        var idle = new List<string>();
        foreach (var card in BattleBuffDictionary.GetParamList())
        {
            var taken = 0;
            for (; taken < MostTaken && IsOffered(card); taken++)
            {
                var before = Describe();
                Take(card);
                if (Describe() == before)
                    idle.Add($"{card.id} {card.Des}, taken {taken} times before");
            }

            if (taken == 0)
                idle.Add($"{card.id} {card.Des} is never offered");
            Ship.RemoveBuff(card.BuffID);
        }

        Assert.Empty(idle);
        Assert.Empty(player.Game.Errors);
    }

    private static bool IsOffered(BattleBuff card)
    {
        Ship.HP.UpdateValueCur((Ship.HP.GetValueMax() / 2) - Ship.GetHP());
        return DetermineInterpreter.Interpreter(card.Determine, Ship) && (card.CheckType == 0 || BattleBuffControl.I.GetBattleBuffTimes(card.id) <= card.BuffCount);
    }

    private void Take(BattleBuff card)
    {
        var action = HighActionDictionary.GetParam(card.BuffID)!;
        BattleBuffControl.I.AddBattleBuffTimes(card.id);
        BattleActionInterpreter.InterpreterHighAction(Ship, action);
        if (action.BaseActions is [{ name: ActionKey.BA_TryShipAsync }, ..])
            player.Game.FrameUntil(static () => StageDataManager.isTrialShip);
    }

    /// <summary>All that a card can change.</summary>
    private static string Describe()
    {
        var view = Ship.GetShipView();
        return string.Join(' ', [
            StageDataManager.PlayerShipID, Ship.GetHP(), Ship.DefensePer.GetValueMax(), Ship.DodgePer.GetValueMax(),
            Ship.AtkAddPlus.GetValueMax(), Ship.ATKSpeedPlus!.GetValueMax(), Ship.CritPer.GetValueMax(), Ship.BossEnerjyPlus.GetValueMax(), Ship.GoldAddPlus.GetValueMax(),
            Ship.FixTimeBuffDic.Count + Ship.TriggerBuffDic.Count, view.SceneObject.GetComponentsInChildren<BulletClearTrigger>().Count,
            .. ExtraWeaponDictionary.GetParamList().Select(static row => row.seriesId).Distinct().Select(view.CheckExtraWeaponLv).Cast<object>(),
        ]);
    }
}
