using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>The levels of pilots, for which the player pays with experience, and their stars.</content>
public sealed partial class PilotControl
{
    // The small, the middle and the large item that give pilots experience.
    private static readonly int[] ExperienceItemIds = [3001, 3002, 3003];

    /// <summary>The row of a level of the pilot; null beyond the last level.</summary>
    public PilotLevelConfig? GetUpLevelInfo(int pilotId, int level) => new UserPilotData(pilotId, star: 1, level).GetPilotLevelConfig();

    /// <summary>The experience that all items in the bag would give to pilots.</summary>
    public int GetTotalExp() => ClampToInt(ExperienceItemIds.Sum(GetExperienceOfOwnedItems));

    /// <summary>The experience that this number of levels costs.</summary>
    public int GetPilotUpLevelCost(int pilotId, int levels)
    {
        var level = GetNewPilotData(pilotId).Level;
        long cost = GetUpLevelInfo(pilotId, level)?.Exp ?? 0;
        for (var i = 1; i < levels && GetUpLevelInfo(pilotId, level + i) is { } row; i++)
            cost += row.Exp;
        return ClampToInt(cost);
    }

    /// <summary>How many levels the player can pay for now.</summary>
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

    /// <summary>Chooses the items that pay for this much experience: large ones as long as nothing is wasted, or if the smaller ones aren't enough.</summary>
    /// <param name="total">The experience of the chosen items; 0 if the player has too few.</param>
    /// <returns>Pairs of item id and count. If the player has too few items, the count of the smallest ones is set too high, so that a payment fails.</returns>
    public int[] GetUseExp(int need, out int total)
    {
        var counts = new int[ExperienceItemIds.Length];
        var smaller = ExperienceItemIds.Sum(GetExperienceOfOwnedItems);
        var paid = 0L;
        for (var i = ExperienceItemIds.Length - 1; i >= 0 && paid < need; i--)
        {
            var worth = GetItemExperience(ExperienceItemIds[i]);
            if (worth < 1)
                continue;
            smaller -= GetExperienceOfOwnedItems(ExperienceItemIds[i]);
            var left = need - paid;
            counts[i] = (int)Math.Min(left / worth + (left % worth > smaller ? 1 : 0), UserItemControl.I.GetItemNum(ExperienceItemIds[i]));
            paid += (long)counts[i] * worth;
        }

        total = ClampToInt(paid);
        if (paid < need)
        {
            total = 0;
            counts[0] = ClampToInt(counts[0] + 1000L);
        }

        return [.. ExperienceItemIds.Zip(counts, static (item, count) => (int[])[item, count]).SelectMany(static pair => pair)];
    }

    /// <summary>The items that the next level of a pilot costs. If the player has too few, the price is given in the smallest of these items.</summary>
    public List<UserItemData> GetNextLevelPrice(int pilotId)
    {
        var need = GetPilotUpLevelCost(pilotId, 1) - PlayDataControl.I.GetData(StrConst.PilotExp_);
        var items = GetUseExp(need, out var worth);
        return worth >= need
            ? UserItemControl.GetItemList(items).FindAll(static item => item.Num > 0)
            : [new UserItemData(ExperienceItemIds[0], (need - 1) / Math.Max(1, GetItemExperience(ExperienceItemIds[0])) + 1)];
    }

    /// <summary>
    /// Takes the items for this number of levels and raises the pilot.
    /// Experience that is left over may bring the pilot further levels; the rest is saved for the next pilot.
    /// </summary>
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
            SendPlayEvent(PlayEvent.A_Pilot_Level_, 1, pilotId);
        }

        PlayDataControl.I.SetData(StrConst.PilotExp_, ClampToInt(experience));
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
        SendPlayEvent(PlayEvent.A_Pilot_Star_, 1, pilotId);
        CheckMissions();
        return true;
    }

    // Returns null at the highest star. Otherwise the player could pay for a star that doesn't exist.
    private int[]? FindNextStarCost(int pilotId)
        => GetPilotData(pilotId) is { } pilot && pilot.GetNextStarConfig() is not null ? pilot.GetPilotStarConfig()?.Consume : null;

    private static long GetExperienceOfOwnedItems(int item) => (long)UserItemControl.I.GetItemNum(item) * GetItemExperience(item);

    private static int GetItemExperience(int item)
        => STRItemDictionary.GetParam(item)?.ItemEffectArray is [var effect, ..] && int.TryParse(effect.GetStr(0), out var experience) ? experience : 0;

    private static int ClampToInt(long amount) => (int)Math.Min(amount, int.MaxValue);
}
