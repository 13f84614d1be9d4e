using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Gallery;

/// <summary>Shows a day of a player who taps everything that asks for a tap: home, new windows, taken rewards, a battle, and home again.</summary>
internal sealed class DayExhibit(int day, DayExhibit.Life life) : Exhibit("Month", $"Month{day}")
{
    private const int Days = 30;
    private const int FramesUntilShown = 120;

    // The player looks only at every sixth frame, because eyes are slower than the game.
    private const int FramesPerInput = 6;
    private const int MaxRewardPictures = 3;
    private const int MaxNewWindowPictures = 6;
    private const int BattlePictureSecond = 15;

    public static IEnumerable<DayExhibit> All
    {
        get
        {
            var life = new Life();
            return Enumerable.Range(1, Days).Select(day => new DayExhibit(day, life));
        }
    }

    public override bool FillsWholeSheets => true;

    private static int Power => PlayerPropertiesManager.Instance.GetTotalRank();

    public override IEnumerable<Picture> Show(Studio studio)
    {
        while (life.Day < day - 1)
            PlayDay(studio, static _ => { });
        var pictures = new List<Picture>();
        PlayDay(studio, pictures.Add);
        return pictures;
    }

    private void PlayDay(Studio studio, Action<Picture> show)
    {
        life.Day++;
        BeginDayAtHome(studio);
        var power = Power;
        var unlocked = UnlockedScreens.Find().ToList();
        var taken = 0;
        var news = 0;
        var hasFlown = false;
        show(new Picture($"Day {life.Day}", $"power {power}", studio.TakePicture())
        {
            Faults = HomeBadges.Find() is { Count: > HomeBadges.MaxBadgeCount } badges ? badges : [],
        });
        var player = new SimulatedPlayer(new Hand(Run), Fight, static _ => { })
        {
            Missions = 3,
            RemainingBattles = 1,
            Way = BattleButtonPaths.Of(life.Day),
            RemainingCuriosityTaps = 4,
            Tapped = Look,
        };
        player.Follow(TapReason.Curiosity);
        studio.Run(FramesUntilShown);
        var bag = UserItemControl.I;
        show(new Picture($"Evening, power +{Power - power}", $"gold {bag.GetItemNum(Gold)}, diamonds {bag.GetItemNum(Diamonds)}", studio.TakePicture())
        {
            Faults = player.Faults,
        });
        Console.WriteLine($"Day {life.Day} opens {string.Join(", ", UnlockedScreens.Find().Except(unlocked).DefaultIfEmpty("nothing"))}.");
        life.Record = CloudSaveManager.Instance.GetAllDataInfo();
        life.Time = Time.UtcNow.Date.AddDays(1).AddHours(10);

        void Run(InputEvent[] input)
        {
            studio.Run(input);
            studio.Run(FramesPerInput - 1);
        }

        void Look(Call call)
        {
            Worker.ReportExhibit(this);
            if (WindowExits.FrontWindow?.GetType().Name is not { } window)
                return;
            if (life.SeenWindows.Add(window) && news < MaxNewWindowPictures)
            {
                news++;
                show(new Picture("New", window, studio.TakePicture()));
            }
            else if (call.Kind == TapReason.Take && taken < MaxRewardPictures)
            {
                taken++;
                show(new Picture("Taken", call.Target.Name, studio.TakePicture()));
            }
        }

        bool Fight()
        {
            if (hasFlown)
                return QuickFight.DecideBattle();
            hasFlown = true;
            return new BattleAutopilot(studio).Fly(second =>
            {
                if (second % 10 == 0)
                    Worker.ReportExhibit(this);
                if (second == BattlePictureSecond)
                    show(new Picture("Battle", LangText.GetText(HomeDataCenter.CurMission!.name), studio.TakePicture()));
            });
        }
    }

    private void BeginDayAtHome(Studio studio)
    {
        if (life.Record.Length == 0)
            CareerSimulator.StartAsNewPlayer();
        else
            CareerSimulator.Enter(life.Record, life.Time);
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        studio.ComeHome();
        studio.Run(FramesUntilShown);
    }

    /// <summary>The player's life, which all days share. Each goes on from the day before, so earlier days are played even if they aren't shown.</summary>
    internal sealed class Life
    {
        /// <summary>The windows that the player has seen.</summary>
        public readonly HashSet<string> SeenWindows = [];

        /// <summary>The last day that was played.</summary>
        public int Day;

        public string Record = "";
        public DateTime Time;
    }
}
