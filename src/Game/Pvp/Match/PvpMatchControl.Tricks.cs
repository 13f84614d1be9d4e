using System.Globalization;

namespace Proj_pavik;

/// <content>How the players of a survival match disturb each other, and which emojis they show.</content>
public sealed partial class PvpMatchControl
{
    private const int OfferedTrickCount = 3;
    private const int HundredPercent = 100;

    private ILookup<EventEnum, int> emojiByTrigger = null!;

    /// <summary>Returns up to three different tricks with which the player can disturb the opponent, drawn by their weights.</summary>
    public List<int> GetRandomInterpere()
    {
        if (interpereWeights.Count == 0)
            foreach (var entry in Constants.SurPvpInterpereRandom.Split(';', StringSplitOptions.RemoveEmptyEntries))
                if (Array.ConvertAll(entry.Split('-'), static number => int.Parse(number, CultureInfo.InvariantCulture)) is [var id, var weight])
                    interpereWeights.Add(new Utils_Random.RW(id, weight, 0));
        return Utils_Random.GetRandomByWeight(interpereWeights, OfferedTrickCount, onePerType: false, keepPicked: false);
    }

    /// <summary>Lets the player choose how to disturb the opponent.</summary>
    public void GetInterpereItem()
    {
        if (BattleState == PvpBattleState.Gameing)
            ShowInterpereItems(GetRandomInterpere());
    }

    public void ShowInterpereItems(List<int> interferences) => SurPvpMatchInfoUI?.ShowSelectSkill(interferences);

    /// <summary>Called when the opponent plays a trick on the player. The player has a chance to fend it off.</summary>
    public void ShowEnemyInterpere(int interference)
    {
        if (StageConstData.DefenseInterpere >= Utils_Random.GetRandom(1, HundredPercent))
        {
            TriggerEventListener(EventEnum.DefenderInterpere);
            ShowInterpereTitle(LangText.GetText("DefenseInterpere"), isDefence: true);
        }
        else if (InterpereBuffConfigDictionary.GetParam(interference) is { } row)
        {
            TriggerEventListener(EventEnum.BeUsedInterpereProp);
            ShowInterpereTitle(LangText.GetText(row.BuffShowTxt), isDefence: false);
            StageDataManager.RuntimePlayer?.AddBuff(row.BuffEffect);
        }
    }

    /// <param name="isDefence">Whether the player has fended off the trick.</param>
    public void ShowInterpereTitle(string text, bool isDefence) => SurPvpMatchInfoUI?.ShowSkillTip(text, isDefence);

    /// <summary>Shows the player's emoji for an event of the ship, if there is one, and sends it to the opponent.</summary>
    public void TriggerEventListener(EventEnum happened)
    {
        if (!TryPickEmoji(happened, out var emoji))
            return;
        ShowEmoji(emoji);
        SendEmoji(emoji);
    }

    /// <summary>Shows the robot's emoji for an event, if there is one.</summary>
    public void TriggerRobotEmoji(EventEnum happened)
    {
        if (TryPickEmoji(happened, out var emoji))
            ShowEnemyEmoji(emoji);
    }

    public void ShowEmoji(int emoji) => SurPvpMatchInfoUI?.UpdateMyEmoji(emoji);

    public void ShowEnemyEmoji(int emoji) => SurPvpMatchInfoUI?.UpdateEnemyEmoji(emoji);

    private bool TryPickEmoji(EventEnum happened, out int emoji)
    {
        emoji = emojiByTrigger.Contains(happened) ? Utils_Random.GetRandom(emojiByTrigger[happened].ToList()) : 0;
        return emoji != 0;
    }
}
