using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>A weapon that is there to be tried, at three moments of a test battle. It goes by its number.</summary>
internal sealed class WeaponExhibit(Weapon[] weapons) : Exhibit("Weapons", $"{weapons[0].id}")
{
    private const int FirstTrial = 700_000;
    private const int FirstStage = 1001;
    private const int Enemy = 30211;
    private const string Warnings = "Warning";

    // From the moment when the enemy is there to be aimed at; no weapon needs longer to begin.
    private static readonly int[] Moments = [92, 130, 180];

    /// <summary>A weapon that only warns is shown with the one before it.</summary>
    public static IEnumerable<WeaponExhibit> All
    {
        get
        {
            var trials = WeaponDictionary.GetParamList().Where(static row => row.id >= FirstTrial).ToList();
            return trials.Index().Where(static entry => !IsWarning(entry.Item))
                .Select(entry => new WeaponExhibit([entry.Item, .. trials.Skip(entry.Index + 1).Take(1).Where(IsWarning)]));
        }
    }

    public override IEnumerable<Picture> Show(Studio studio)
    {
        TestBattle.Choose(Enemy, [.. weapons.Select(static row => row.id)]);
        HomeControl.I.EnterBattle(FirstStage, [], (int)ReportGameMode.TestMode, UIEnum.SelectMissionUI, null);
        if (!studio.RunUntil(static () => Stage_EnemyControl.GetAliveEnemy().Count > 0))
            throw new FerroxException("The test battle does not begin.");
        var frame = 0;
        foreach (var moment in Moments)
        {
            studio.Run(moment - frame);
            frame = moment;
            yield return new Picture(Name, weapons[0].Remark, studio.TakePicture());
        }

        var isHome = false;
        void Arrive(object?[]? args) => isHome = true;
        MsgDispatcher.AddEventListener("LoadHome", Arrive);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_InitiateQuit);
        studio.RunUntil(() => isHome);
        MsgDispatcher.RemoveEventListener("LoadHome", Arrive);
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        studio.Run();
    }

    private static bool IsWarning(Weapon row) => row.Prefab.EndsWith(Warnings, StringComparison.Ordinal);
}
