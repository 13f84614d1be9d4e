using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>Levels, which are paid with experience, and stars.</content>
public sealed partial class PilotControl
{
    // The small, the middle and the large one.
    private static readonly int[] ExperienceItems = [3001, 3002, 3003];

    /// <summary>None beyond the last level.</summary>
    public PilotLevelConfig? GetUpLevelInfo(int pilotId, int level) => new UserPilotData(pilotId, star: 1, level).GetPilotLevelConfig();

    /// <summary>The experience that is in the bag.</summary>
    public int GetTotalExp() => Clamp(ExperienceItems.Sum(HeldExperience));

    /// <summary>The experience that so many levels cost.</summary>
    public int GetPilotUpLevelCost(int pilotId, int levels)
    {
        var level = GetNewPilotData(pilotId).Level;
        long cost = GetUpLevelInfo(pilotId, level)?.Exp ?? 0;
        for (var i = 1; i < levels && GetUpLevelInfo(pilotId, level + i) is { } row; i++)
            cost += row.Exp;
        return Clamp(cost);
    }

    /// <summary>How many levels the bag pays for now.</summary>
    public int GetPilotUpLevelCount(int pilotId)
    {
        var pilot = GetNewPilotData(pilotId);
        var limit = PlayDataManager.Instance.GetPilotMaxLevelByStar(pilot.GetPilotStarID()) - pilot.Level;
        var experience = GetTotalExp();
        var count = 0;
        for (; count < limit; count++)
        {
            experience -= GetUpLevelInfo(pilotId, pilot.Level + count)?.Exp ?? 0;
            if (experience < 0 || GetUpLevelInfo(pilotId, pilot.Level + count + 1) is null)
                break;
        }

        return count;
    }

    /// <summary>The items that pay for so much experience: large ones as long as none is wasted, or when the smaller ones are not enough.</summary>
    /// <param name="total">What they are worth; 0 when the bag does not hold enough.</param>
    /// <returns>Item and count, in turn; more than there are when the bag does not hold enough.</returns>
    public int[] GetUseExp(int need, out int total)
    {
        var counts = new int[ExperienceItems.Length];
        var smaller = ExperienceItems.Sum(HeldExperience);
        var paid = 0L;
        for (var i = ExperienceItems.Length - 1; i >= 0 && paid < need; i--)
        {
            var worth = ExperienceOf(ExperienceItems[i]);
            if (worth < 1)
                continue;
            smaller -= HeldExperience(ExperienceItems[i]);
            var left = need - paid;
            counts[i] = (int)Math.Min(left / worth + (left % worth > smaller ? 1 : 0), UserItemControl.I.GetItemNum(ExperienceItems[i]));
            paid += (long)counts[i] * worth;
        }

        total = Clamp(paid);
        if (paid < need)
            (total, counts[0]) = (0, Clamp(counts[0] + 1000L));
        return [.. ExperienceItems.Zip(counts, static (item, count) => (int[])[item, count]).SelectMany(static pair => pair)];
    }

    /// <summary>What the next level takes from the bag, or so many of the smallest items as would do when that does not hold enough.</summary>
    public List<UserItemData> GetLevelPrice(int pilotId)
    {
        var need = GetPilotUpLevelCost(pilotId, 1) - PlayDataControl.I.GetData(StrConst.PilotExp_);
        var items = GetUseExp(need, out var worth);
        return worth >= need
            ? UserItemControl.GetItemList(items).FindAll(static item => item.Num > 0)
            : [new UserItemData(ExperienceItems[0], (need - 1) / Math.Max(1, ExperienceOf(ExperienceItems[0])) + 1)];
    }

    /// <summary>Pays for so many levels. All experience is used, so the items' last ones may bring more; what is left serves the next pilot.</summary>
    public bool UpLevelPilotNew(int pilotId, int levels)
    {
        if (GetPilotData(pilotId) is not { } pilot || pilot.IsLevelMax() || pilot.GetPilotLevelConfig() is null)
            return false;
        var kept = PlayDataControl.I.GetData(StrConst.PilotExp_);
        var items = GetUseExp(GetPilotUpLevelCost(pilotId, levels) - kept, out var gained);
        if (!UserItemControl.I.TryUseItem(ItemWay.消耗_飞行员升级, items, showLack: true))
            return false;

        var experience = (long)kept + gained;
        while (!pilot.IsLevelMax() && pilot.GetPilotLevelConfig() is { } row && experience >= row.Exp)
        {
            experience -= row.Exp;
            pilot.Level++;
            TellPlay(PlayEvent.A_Pilot_Level_, 1, pilotId);
        }

        PlayDataControl.I.SetData(StrConst.PilotExp_, Clamp(experience));
        Dirty = true;
        return true;
    }

    public bool CheckPilotCanUpStar(int pilotId) => FindNextStarCost(pilotId) is { } cost && UserItemControl.I.IsItemEnough(cost);

    /// <summary>Pays for the next star.</summary>
    public bool UpStarPilot(int pilotId)
    {
        if (FindNextStarCost(pilotId) is not { } cost || !UserItemControl.I.TryUseItem(ItemWay.消耗_飞行员升星, cost, showLack: true))
            return false;
        var pilot = GetPilotData(pilotId)!;
        pilot.Star++;
        FerroxEntry.GetModule<UIModule>().Show<PilotShowUI>(pilotId, pilot.Star, pilot.Level);
        Dirty = true;
        TellPlay(PlayEvent.A_Pilot_Star_, 1, pilotId);
        CheckMissions();
        return true;
    }

    // None for who has no further star, so nobody pays for one that does not exist.
    private int[]? FindNextStarCost(int pilotId)
        => GetPilotData(pilotId) is { } pilot && pilot.GetNextStarConfig() is not null ? pilot.GetPilotStarConfig()?.Consume : null;

    private static long HeldExperience(int item) => (long)UserItemControl.I.GetItemNum(item) * ExperienceOf(item);

    private static int ExperienceOf(int item)
        => STRItemDictionary.GetParam(item)?.ItemEffectArray is [var effect, ..] && int.TryParse(effect.GetStr(0), out var experience) ? experience : 0;

    private static int Clamp(long amount) => (int)Math.Min(amount, int.MaxValue);
}
