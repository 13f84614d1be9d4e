using System.Globalization;

namespace Proj_pavik;

/// <content>How the players of a survival match disturb each other, and the faces that they make.</content>
public sealed partial class PvpMatchControl
{
    private const int OfferedAtOnce = 3;
    private const int Percent = 100;

    private ILookup<EventEnum, int> emojiByTrigger = null!;

    /// <summary>Up to three different interferences, by their weights.</summary>
    public List<int> GetRandomInterpere()
    {
        if (interpereWeights.Count == 0)
            foreach (var entry in Constants.SurPvpInterpereRandom.Split(';', StringSplitOptions.RemoveEmptyEntries))
                if (Array.ConvertAll(entry.Split('-'), static number => int.Parse(number, CultureInfo.InvariantCulture)) is [var id, var weight])
                    interpereWeights.Add(new Utils_Random.RW(id, weight, 0));
        return Utils_Random.GetRandomByWeight(interpereWeights, OfferedAtOnce, onePerType: false, keepPicked: false);
    }

    /// <summary>Lets the player choose how to disturb the other one.</summary>
    public void GetInterpereItem()
    {
        if (BattleState == PvpBattleState.Gameing)
            ShowInterpereItems(GetRandomInterpere());
    }

    public void ShowInterpereItems(List<int> interferences) => SurPvpMatchInfoUI?.ShowSelectSkill(interferences);

    /// <summary>The opponent disturbs the player.</summary>
    public void ShowEnemyInterpere(int interference)
    {
        if (StageConstData.DefenseInterpere >= Utils_Random.GetRandom(1, Percent))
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

    /// <param name="isDefence">Whether it was fended off.</param>
    public void ShowInterpereTitle(string text, bool isDefence) => SurPvpMatchInfoUI?.ShowSkillTip(text, isDefence);

    /// <summary>Something has happened to the player's ship, and may show on his face.</summary>
    public void TriggerEventListener(EventEnum happened)
    {
        if (!DrawEmoji(happened, out var emoji))
            return;
        ShowEmoji(emoji);
        SendEmoji(emoji);
    }

    /// <summary>The same for the robot.</summary>
    public void TriggerRobotEmoji(EventEnum happened)
    {
        if (DrawEmoji(happened, out var emoji))
            ShowEnemyEmoji(emoji);
    }

    public void ShowEmoji(int emoji) => SurPvpMatchInfoUI?.UpdateMyEmoji(emoji);

    public void ShowEnemyEmoji(int emoji) => SurPvpMatchInfoUI?.UpdateEnemyEmoji(emoji);

    private bool DrawEmoji(EventEnum happened, out int emoji)
    {
        emoji = emojiByTrigger.Contains(happened) ? Utils_Random.GetRandom(emojiByTrigger[happened].ToList()) : 0;
        return emoji != 0;
    }
}
