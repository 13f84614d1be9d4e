namespace Proj_pavik;

/// <summary>A boss in the row from which the player chooses one, with a lamp for each degree of difficulty in which the player has beaten this boss.</summary>
public sealed class BossFace : Component
{
    private const int DifficultyCount = 3;
    private const int StageIdsPerDifficulty = 10000;

    public ChallengeBossIcon Icon = null!;
    public KitMarkRow BeatenLamps = null!;
    public SceneObject SelectionLight = null!;

    public void Show(BossInfo boss, bool isChosen)
    {
        var isMet = PlayDataManager.Instance.CheckPassWithUnlock(boss.missionID, showMessage: false);
        Icon.SetData(boss.bossIcon, isMet);
        BeatenLamps.SceneObject.SetActive(isMet);
        BeatenLamps.Show(Enumerable.Range(0, DifficultyCount).Count(degree => IsBeaten(boss, degree)), DifficultyCount);
        SelectionLight.SetActive(isChosen);
    }

    private static bool IsBeaten(BossInfo boss, int degree)
        => PlayDataControl.I.GetData(StrConst.BossFirstKillReward + (boss.id + degree * StageIdsPerDifficulty)) == 1;
}
