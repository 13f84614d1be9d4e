using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Gallery;

/// <summary>Shows a day of a player who taps everything that asks for a tap: home in the morning, rewards that are taken, windows that are new, one battle, and home in the evening.</summary>
internal sealed class MonthExhibit(int day, MonthExhibit.Life life) : Exhibit("Month", $"Month{day}")
{
    private const int Days = 30;
    private const int FramesUntilShown = 120;

    // The player looks only at every sixth frame, because eyes are slower than the game.
    private const int FramesOfLook = 6;
    private const int MostTakings = 3;
    private const int MostNews = 6;
    private const int SecondOfBattle = 15;

    public static IEnumerable<MonthExhibit> All
    {
        get
        {
            var life = new Life();
            return Enumerable.Range(1, Days).Select(day => new MonthExhibit(day, life));
        }
    }

    public override bool IsLong => true;

    private static int Power => PlayerPropertiesManager.Instance.GetTotalRank();

    public override IEnumerable<Picture> Show(Studio studio)
    {
        while (life.Day < day - 1)
            Live(studio, static _ => { });
        var pictures = new List<Picture>();
        Live(studio, pictures.Add);
        return pictures;
    }

    private void Live(Studio studio, Action<Picture> show)
    {
        life.Day++;
        ComeHome(studio);
        var power = Power;
        var opened = OpenedScreens.Find().ToList();
        var taken = 0;
        var news = 0;
        var hasFlown = false;
        show(new Picture($"Day {life.Day}", $"power {power}", studio.TakePicture())
        {
            Faults = HomeBadges.Find() is { Count: > HomeBadges.Most } badges ? badges : [],
        });
        var wanderer = new Wanderer(new Hand(Run), Fight, static _ => { })
        {
            Missions = 3,
            Battles = 1,
            Way = BattleWays.Of(life.Day),
            Curiosity = 4,
            Tapped = Look,
        };
        wanderer.Follow(CallKind.Curiosity);
        studio.Run(FramesUntilShown);
        var bag = UserItemControl.I;
        show(new Picture($"Evening, power +{Power - power}", $"gold {bag.GetItemNum(Gold)}, diamonds {bag.GetItemNum(Diamonds)}", studio.TakePicture())
        {
            Faults = wanderer.Complaints,
        });
        Console.WriteLine($"Day {life.Day} opens {string.Join(", ", OpenedScreens.Find().Except(opened).DefaultIfEmpty("nothing"))}.");
        life.Record = CloudSaveManager.Instance.GetAllDataInfo();
        life.Time = Time.UtcNow.Date.AddDays(1).AddHours(10);

        void Run(InputEvent[] input)
        {
            studio.Run(input);
            studio.Run(FramesOfLook - 1);
        }

        void Look(Call call)
        {
            Worker.TellOf(this);
            if (WayOut.Front?.GetType().Name is not { } window)
                return;
            if (life.Seen.Add(window) && news < MostNews)
            {
                news++;
                show(new Picture("New", window, studio.TakePicture()));
            }
            else if (call.Kind == CallKind.Take && taken < MostTakings)
            {
                taken++;
                show(new Picture("Taken", call.Target.Name, studio.TakePicture()));
            }
        }

        bool Fight()
        {
            if (hasFlown)
                return QuickFight.Decide();
            hasFlown = true;
            return new FlownFight(studio).Fly(second =>
            {
                if (second % 10 == 0)
                    Worker.TellOf(this);
                if (second == SecondOfBattle)
                    show(new Picture("Battle", LangText.GetText(HomeDataCenter.CurMission!.name), studio.TakePicture()));
            });
        }
    }

    private void ComeHome(Studio studio)
    {
        if (life.Record.Length == 0)
            Career.Begin();
        else
            Career.Enter(life.Record, life.Time);
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        studio.ComeHome();
        studio.Run(FramesUntilShown);
    }

    /// <summary>The life of the player, which all days share. Each day goes on from the day before, so earlier days are also played if only a later one is asked for.</summary>
    internal sealed class Life
    {
        /// <summary>The windows that the player has seen.</summary>
        public readonly HashSet<string> Seen = [];

        /// <summary>The last day that was played.</summary>
        public int Day;

        public string Record = "";
        public DateTime Time;
    }
}
