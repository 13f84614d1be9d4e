using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>Something of the battle that is there to be tried, at three moments of a test battle. It goes by its number.</summary>
internal abstract class TrialExhibit(string folder, int id) : Exhibit(folder, $"{id}")
{
    /// <summary>From here on, the numbers in tables are those of trials.</summary>
    protected const int FirstTrial = 700_000;

    /// <summary>From here on, they are those of enemies.</summary>
    protected const int FirstOfEnemies = 800_000;

    /// <summary>Numbers from here on are others again.</summary>
    protected const int LastTrial = 900_000;

    /// <summary>One large enemy, which is there to the end.</summary>
    protected const int Target = 30211;

    /// <summary>A weapon that does nothing.</summary>
    protected const int NoWeapon = 800022;

    private const string Warnings = "Warning";
    private const int FirstStage = 1001;
    private const int MostPatience = 60;
    private const int FramesToUnfold = 14;

    // Some enemies are gone sooner than their steps say: then all moments come earlier.
    private static readonly float[] Paces = [1, 0.8f, 0.6f, 0.45f, 0.3f];

    /// <summary>What to write below the pictures.</summary>
    protected abstract string Detail { get; }

    /// <summary>In frames since the enemies have come.</summary>
    protected abstract IReadOnlyList<int> Moments { get; }

    /// <summary>Moments in which there is nothing to see are put off for a while, and those after them, too.</summary>
    protected virtual bool IsSeen => true;

    /// <summary>What there was to see is gone for good.</summary>
    protected virtual bool IsOver => false;

    /// <summary>Those that go into battle.</summary>
    protected virtual int[] Ships => StageDataManager.GetCurrentUseShip();

    public sealed override IEnumerable<Picture> Show(Studio studio)
    {
        // The hand that shows new players how to steer would stand before everything.
        PlayDataControl.I.SetData(StrConst.FirstEnterGame, 1);
        List<Picture> pictures = [];
        foreach (var pace in Paces)
        {
            var isComplete = TryTake(studio, pace, pictures);
            Leave(studio);
            if (isComplete)
                break;
        }

        return pictures;
    }

    /// <summary>Says who fights with what.</summary>
    protected abstract void Choose();

    /// <summary>Called when the enemies have come.</summary>
    protected virtual void Begin(Studio studio) { }

    /// <summary>Whether it only announces what another weapon does.</summary>
    protected static bool IsWarning(Weapon row) => row.Prefab.EndsWith(Warnings, StringComparison.Ordinal);

    /// <summary>So that all enemies live to the end.</summary>
    protected static void HoldPlayersFire()
    {
        StageConstData.PlayerCanShoot = false;
        NewObjectPoolMgr.Instance.BulletPool.ReleaseAllBullet();
    }

    private bool TryTake(Studio studio, float pace, List<Picture> pictures)
    {
        pictures.Clear();
        Choose();
        HomeControl.I.EnterBattle(FirstStage, Ships, [0], [], BattleMode.TestMode, UIEnum.SelectMissionUI, null, null);
        if (!studio.RunUntil(static () => Stage_EnemyControl.GetAllEnemyTeamControl().Count > 0))
            throw new FerroxException("The test battle does not begin.");
        Begin(studio);
        var before = 0;
        foreach (var moment in Moments.Select(moment => (int)(moment * pace)))
        {
            studio.Run(moment - before);
            before = moment;
            if (!IsSeen)
                Await(studio);
            pictures.Add(new Picture(Name, Detail, studio.TakePicture()));
            if (IsOver)
                return false;
        }

        return true;
    }

    // What begins only then gets some frames to unfold.
    private void Await(Studio studio)
    {
        for (var i = 0; i < MostPatience && !IsSeen; i++)
            studio.Run();
        studio.Run(FramesToUnfold);
    }

    private static void Leave(Studio studio)
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_InitiateQuit);
        studio.RunUntil(static () => Arrival.IsOver);
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        studio.Run();
    }
}
