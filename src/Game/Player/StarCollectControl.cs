namespace Proj_pavik;

/// <summary>Counts the stars that the player has won in all missions. Enough stars bring levels that increase the damage in battles.</summary>
public sealed class StarCollectControl : PropertiesControlBase<StarCollectControl>
{
    // Attributes are stored in thousandths, so 10 are one percent.
    private const int UnitsPerPercent = 10;

    private const int MaxStarsPerTrack = 3;
    private const int MissionIdsPerTrack = 100;
    private const int StarsPerMission = 9;

    private int[] missionIds = [];
    private int totalStar = -1;

    public int TotalStar
    {
        get
        {
            if (totalStar < 0)
                SetTotalStar();
            return totalStar;
        }
    }

    public override void InitAfterLogin()
    {
        missionIds = [.. MissionDictionary.GetParamList().Where(static mission => mission.M == 1).Select(static mission => mission.id)];
        SetTotalStar();
    }

    public override void AddAttributesTo(PropertiesDic properties)
        => properties.Add(EquipmentEnum.AtkAddPlus, UnitsPerPercent * (StarCollect.FindByStars(TotalStar)?.damageProve ?? 0));

    /// <summary>The number of stars that the player has won in the mission, from 0 to 3.</summary>
    public int GetMissionTargetStarCount(int missionId)
        => Math.Clamp(EvaluateInfo.BuildMissionEva(missionId).Sum(star => star.GetPlayerValue(missionId)), 0, MaxStarsPerTrack);

    /// <summary>The level that the player has reached with all stars together; 0 before the first level.</summary>
    public int GetCurrentStarLevel() => StarCollect.FindByStars(TotalStar)?.id ?? 0;

    /// <summary>The table row for the level before the present one; at the lowest level, the row for the present one.</summary>
    public StarCollect? GetLastStarCollect() => GetRowAtOffset(-1);

    /// <summary>The table row for the next level; at the highest level, the row for the present one.</summary>
    public StarCollect? GetNextStarCollect() => GetRowAtOffset(1);

    /// <summary>Counts the stars again. To be called after the player has won stars in a mission.</summary>
    public void RefreshTotalStar()
    {
        var before = GetCurrentStarLevel();
        SetTotalStar();
        if (GetCurrentStarLevel() <= before)
            return;
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
        PopUpManager.Instance.RegistPopUpPages(PopUpEnum.StarPower,
            static () => FerroxEntry.GetModule<UIModule>().GetUI<UI.MainMenu.MessageUI>()?.ShowStarPower(), onHide: null, first: false);
    }

    public int GetCurChapterStarCount(int chapterId) => GetMissionIds(chapterId).Sum(mission =>
        GetMissionTargetStarCount(mission)
            + GetMissionTargetStarCount(mission + MissionIdsPerTrack)
            + GetMissionTargetStarCount(mission + (2 * MissionIdsPerTrack)));

    /// <summary>The number of stars that can be won in the chapter.</summary>
    public int GetChapterStarCount(int chapterId) => GetMissionIds(chapterId).Length * StarsPerMission;

    private static int[] GetMissionIds(int chapterId) => ChapterDictionary.GetParam(chapterId)?.Missions ?? [];

    private StarCollect? GetRowAtOffset(int step)
    {
        var level = GetCurrentStarLevel();
        return StarCollectDictionary.GetParam(StarCollectDictionary.Contain(level + step) ? level + step : level);
    }

    private void SetTotalStar()
    {
        totalStar = missionIds.Sum(GetMissionTargetStarCount);
        Dirty = true;
    }
}
