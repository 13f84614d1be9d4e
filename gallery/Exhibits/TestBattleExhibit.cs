using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>Shows a part of battles, such as a weapon or a ship, at some moments of a test battle. Its name is the id of its table row.</summary>
internal abstract class TestBattleExhibit(string folder, int id) : Exhibit(folder, $"{id}")
{
    /// <summary>The lowest id of the table rows that exist only for test battles.</summary>
    protected const int FirstTestRowId = 700_000;

    /// <summary>The lowest id of the rows for test battles that are meant for enemies and not for the player's ship.</summary>
    protected const int FirstEnemyTestRowId = 800_000;

    /// <summary>The first id after the rows for test battles.</summary>
    protected const int TestRowIdsEnd = 900_000;

    /// <summary>The team with a single large enemy, which stays until the end of the test battle.</summary>
    protected const int TargetTeamId = 30211;

    /// <summary>A weapon that does nothing.</summary>
    protected const int EmptyWeaponId = 800022;

    private const string WarningSuffix = "Warning";
    private const int FirstStageId = 1001;
    private const int MaxWaitFrames = 60;
    private const int FramesToUnfold = 14;

    // If an enemy leaves sooner than the table says, the pictures are taken again at earlier moments, multiplied by the next of these factors.
    private static readonly float[] RetryTimeScales = [1, 0.8f, 0.6f, 0.45f, 0.3f];

    /// <summary>The text below the pictures.</summary>
    protected abstract string Detail { get; }

    /// <summary>The moments at which pictures are taken, in frames since the enemies have appeared.</summary>
    protected abstract IReadOnlyList<int> CaptureFrameNumbers { get; }

    /// <summary>Whether there is something to see now. As long as there isn't, the next picture is put off.</summary>
    protected virtual bool IsAnythingVisible => true;

    /// <summary>Whether the test battle has nothing more to show.</summary>
    protected virtual bool IsTestOver => false;

    /// <summary>The ships that go into battle.</summary>
    protected virtual int[] ShipIds => StageDataManager.GetCurrentUseShip();

    public sealed override IEnumerable<Picture> TakePictures(Studio studio)
    {
        // Prevents the hint that shows new players how to steer, because its hand would cover part of the pictures.
        PlayDataControl.I.SetData(StrConst.FirstEnterGame, 1);
        List<Picture> pictures = [];
        foreach (var timeScale in RetryTimeScales)
        {
            var isComplete = TryTakePictures(studio, timeScale, pictures);
            LeaveBattle(studio);
            if (isComplete)
                break;
        }

        return pictures;
    }

    /// <summary>Chooses the enemies and the weapons of the test battle.</summary>
    protected abstract void ConfigureBattle();

    /// <summary>Called when the enemies have appeared, before the first picture.</summary>
    protected virtual void OnEnemiesAppeared(Studio studio) { }

    /// <summary>Whether the weapon only shows a warning for another weapon.</summary>
    protected static bool IsWarning(Weapon row) => row.Prefab.EndsWith(WarningSuffix, StringComparison.Ordinal);

    /// <summary>Stops the player's fire, so that all enemies live to the end.</summary>
    protected static void StopPlayerFireAndClearBullets()
    {
        StageConstData.PlayerCanShoot = false;
        NewObjectPoolMgr.Instance.BulletPool.ReleaseAllBullet();
    }

    private bool TryTakePictures(Studio studio, float timeScale, List<Picture> pictures)
    {
        pictures.Clear();
        ConfigureBattle();
        HomeControl.I.EnterBattle(FirstStageId, ShipIds, [0], [], BattleMode.TestMode, UIEnum.SelectMissionUI, null, null);
        if (!studio.RunUntil(static () => Stage_EnemyControl.GetAllEnemyTeamControl().Count > 0))
            throw new FerroxException("The test battle does not begin.");
        OnEnemiesAppeared(studio);
        var before = 0;
        foreach (var moment in CaptureFrameNumbers.Select(moment => (int)(moment * timeScale)))
        {
            studio.RunFrames(moment - before);
            before = moment;
            if (!IsAnythingVisible)
                WaitUntilVisible(studio);
            pictures.Add(new Picture(Name, Detail, studio.TakePicture()));
            if (IsTestOver)
                return false;
        }

        return true;
    }

    // Waits until there is something to see, and then for some frames more, because a shot or an enemy may appear bit by bit.
    private void WaitUntilVisible(Studio studio)
    {
        for (var i = 0; i < MaxWaitFrames && !IsAnythingVisible; i++)
            studio.RunFrames();
        studio.RunFrames(FramesToUnfold);
    }

    private static void LeaveBattle(Studio studio)
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_InitiateQuit);
        studio.RunUntil(static () => HomeArrival.IsHomeReady);
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        studio.RunFrames();
    }
}
