/*
 * Plays a simulated player's month day by day and takes pictures of the day that was asked for.
 * All exhibits from one read of All share a PlayerState, through which each day hands its saved
 * record, its clock and the seen windows to the next. TakePictures first catches up on days that
 * weren't played yet, then plays its own with pictures. The count of played days only grows, so
 * the exhibits have to be shown in ascending order.
 */
using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Gallery;

/// <summary>Shows a day of a player who taps everything that asks for a tap: home, new windows, taken rewards, a battle, and home again.</summary>
internal sealed class DayExhibit(int day, DayExhibit.PlayerState life) : Exhibit("Month", $"Month{day}")
{
    private const int DayCount = 30;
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
            // Made once per read of All and captured by the lambda, so the days of one read share
            // a life and those of another read begin anew.
            var life = new PlayerState();
            return Enumerable.Range(1, DayCount).Select(day => new DayExhibit(day, life));
        }
    }

    public override bool FillsWholeSheets => true;

    private static int PlayerPower => PlayerPropertiesManager.Instance.GetTotalRank();

    public override IEnumerable<Picture> TakePictures(Studio studio)
    {
        // For day 5 of a fresh life, this plays days 1 to 4 and drops their pictures; the call
        // below then plays day 5.
        while (life.LastPlayedDay < day - 1)
            PlayDay(studio, static _ => { });
        // The list is filled before it is returned, so the whole day has been played by the time
        // the caller sees its first picture.
        var pictures = new List<Picture>();
        PlayDay(studio, pictures.Add);
        return pictures;
    }

    private void PlayDay(Studio studio, Action<Picture> show)
    {
        life.LastPlayedDay++;
        BeginDayAtHome(studio);
        // Power and screens are noted before the first tap, because the evening's picture and the
        // printed line tell only what the day has added.
        var power = PlayerPower;
        var unlocked = UnlockedScreens.FindNames().ToList();
        var taken = 0;
        var news = 0;
        var hasFlown = false;
        show(new Picture($"Day {life.LastPlayedDay}", $"power {power}", studio.TakePicture())
        {
            Errors = HomeBadges.DescribeAll() is { Count: > HomeBadges.MaxBadgeCount } badges ? badges : [],
        });
        // The limits belong to this one day, since each day gets a new player.
        var player = new SimulatedPlayer(new TouchSimulator(RunWithInput), PlayBattle, static _ => { })
        {
            RemainingMissionCount = 3,
            RemainingBattleCount = 1,
            BattleButtonPath = BattleButtonPaths.GetForDay(life.LastPlayedDay),
            RemainingCuriosityTapCount = 4,
            OnTapped = TakePictureIfNoteworthy,
        };
        player.TapEverything(TapReason.Curiosity);
        studio.RunFrames(FramesUntilShown);
        var bag = UserItemControl.I;
        show(new Picture($"Evening, power +{PlayerPower - power}", $"gold {bag.GetItemNum(Gold)}, diamonds {bag.GetItemNum(Diamonds)}", studio.TakePicture())
        {
            Errors = player.Errors,
        });
        Console.WriteLine($"Day {life.LastPlayedDay} opens {string.Join(", ", UnlockedScreens.FindNames().Except(unlocked).DefaultIfEmpty("nothing"))}.");
        // Read only after the last tap, so that the next day goes on from all that happened. It
        // begins at 10:00 UTC on the following date: a day that ends at 23:30 on the 4th is
        // followed by 10:00 on the 5th.
        life.SavedRecord = CloudSaveManager.Instance.GetAllDataInfo();
        life.NextDayTime = Time.UtcNow.Date.AddDays(1).AddHours(10);

        // The input goes into one frame and five more run without any, which makes the six frames
        // of one look.
        void RunWithInput(InputEvent[] input)
        {
            studio.RunFrame(input);
            studio.RunFrames(FramesPerInput - 1);
        }

        void TakePictureIfNoteworthy(TapTarget call)
        {
            Worker.ReportExhibit(this);
            if (WindowFinder.FrontWindow?.GetType().Name is not { } window)
                return;
            // Add comes first, so a window counts as seen even when the limit of pictures is
            // reached. A new window beyond that limit can still be pictured below as a taken
            // reward.
            if (life.SeenWindowNames.Add(window) && news < MaxNewWindowPictures)
            {
                news++;
                show(new Picture("New", window, studio.TakePicture()));
            }
            else if (call.Reason == TapReason.ClaimReward && taken < MaxRewardPictures)
            {
                taken++;
                show(new Picture("Taken", call.SceneObject.Name, studio.TakePicture()));
            }
        }

        // Only the day's first battle is flown, and it alone can give a battle picture; any later
        // one is decided by QuickFight.
        bool PlayBattle()
        {
            if (hasFlown)
                return QuickFight.FinishBattleByPower();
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
        if (life.SavedRecord.Length == 0)
            CareerSimulator.StartAsNewPlayer();
        else
            CareerSimulator.LoadPlayer(life.SavedRecord, life.NextDayTime);
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        studio.ComeHome();
        studio.RunFrames(FramesUntilShown);
    }

    /// <summary>The player's life, which all days share. Each goes on from the day before, so earlier days are played even if they aren't shown.</summary>
    internal sealed class PlayerState
    {
        /// <summary>The windows that the player has seen.</summary>
        public readonly HashSet<string> SeenWindowNames = [];

        /// <summary>The last day that was played.</summary>
        public int LastPlayedDay;

        public string SavedRecord = "";
        public DateTime NextDayTime;
    }
}
