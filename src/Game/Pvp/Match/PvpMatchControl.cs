using CommonGameModule.PbMsgCode;
using Proj_pavik.PbClientMsg;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Matches of one player against another. Both players fly the same waves, each in their own game, and see each other's score and health.</summary>
/// <remarks>Ranked matches and survival matches share nearly everything. Members that only survival matches use begin with Sur.</remarks>
public sealed partial class PvpMatchControl : RichControlBase<PvpMatchControl>
{
    public const int RankedMode = 1;
    public const int SurvivalMode = 2;

    /// <summary>The score with which a new player begins, in ranked matches and in survival matches.</summary>
    private const int InitialScore = 1000;

    private const float FullHealthPercent = 100;

    private readonly List<Utils_Random.RW> interpereWeights = [];

    private int myEntityId;
    private int enemyEntityId;
    private float enemyHpPercent = FullHealthPercent;

    /// <summary>Seconds until the next report of the player's own score and health.</summary>
    public static ref float PvpSendInterval => ref PerGame<ReportTimer>.Instance.Interval;

    /// <summary><see cref="RankedMode"/> or <see cref="SurvivalMode"/>, as the match service has said last.</summary>
    public int Mode { get; set; }

    /// <summary>The number of the match's room on the service; 0 without a room.</summary>
    public long RoomId { get; private set; }

    /// <summary>The player's state, as the match service knows it.</summary>
    public PLayerStateEnum State { get; set; }

    /// <summary>Whether the game has asked for an opponent, and the service has not answered yet.</summary>
    public bool IsWaitMatchRsp { get; set; }

    /// <summary>Whether the opponent is a robot, which the battle mode simulates.</summary>
    public bool IsRobot { get; set; }

    public PvpPlayerData? MyPlayerData { get; set; }

    public PvpPlayerData? EnemyPlayerData { get; set; }

    public int CurScore { get; set; }

    public int EnemyScore { get; set; }

    /// <summary>The wave that the opponent has reached, from 1.</summary>
    public int EnemyWave { get; set; }

    public int EnemyFireLv { get; set; }

    public bool EnemyDie { get; set; }

    /// <summary>Whether the opponent has given up.</summary>
    public bool HasOpponentGivenUp { get; set; }

    /// <summary>Whether the player's ship is lost for good.</summary>
    public bool IsShipLost { get; set; }

    /// <summary>How far the battle has come. The battle modes set this.</summary>
    public PvpBattleState BattleState { get; set; }

    /// <summary>How the robot plays; null against another player.</summary>
    public PvpRobotConfig? RobotConfig { get; set; }

    /// <summary>The health of a robot, which never falls below 0.</summary>
    public long EnemyCurHp
    {
        get;
        set => field = Math.Max(0, value);
    }

    /// <summary>Seconds until the opponent counts as gone, if no message comes.</summary>
    public float NotRecivedMsgCountdown { get; set; }

    /// <summary>Seconds until the player's own connection counts as lost.</summary>
    public float NotSendMsgCountdown { get; set; }

    public bool WaveEndMy { get; set; }

    public bool WaveEndEnemy { get; set; }

    /// <summary>Whether the ranked lobby opens when the player comes home.</summary>
    public bool NeedRetnter { get; set; }

    /// <summary>The content of the box for the last win.</summary>
    public List<UserTempPackage> TempPackages { get; } = [];

    /// <summary>Whether neither player was better. In this case, both have won.</summary>
    public bool IsTie => !HasOpponentGivenUp && (Mode == SurvivalMode
        ? EnemyDie == IsShipLost && (IsShipLost || CurScore == EnemyScore)
        : !WaveEndMy && !WaveEndEnemy && CurScore == EnemyScore);

    public bool IsOnGaming => BattleState is PvpBattleState.Gameing or PvpBattleState.Waiting;

    public bool IsNotInBattle => BattleState is PvpBattleState.unKnown or PvpBattleState.Finish;

    /// <summary>The window that shows the scores of both players; null while it is closed.</summary>
    public PvpMatchInfoUI? MatchInfoUI => UIModule.GetUI<PvpMatchInfoUI>();

    /// <inheritdoc cref="MatchInfoUI"/>
    public SurPvpMatchInfoUI? SurPvpMatchInfoUI => UIModule.GetUI<SurPvpMatchInfoUI>();

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    public override void DefaultListener()
    {
        RegListener(Ferrox.GlobalEventType.GamePause, args => GamePause(args.Read<bool>(0, Ferrox.GlobalEventType.GamePause)));
        RegListener(MyGlobalEventType.PvpDailyUpdateTime, _ => PvpDailyUpdate());
    }

    public override void InitAfterLogin()
    {
        RegisterDebugCommands();
        SwitchListener(true);
        Disconnect();
        StartDailyUpdateCountdown();
        InitSurvivalData();
        GateControl.I.AddServerConnectAction(PbGateRoute.Match, SendMatchLogin);
        ResetSendInterval();
        ApplyUnfinishedMatchPenalty();
    }

    public override void OnDispose()
    {
        UpdateManager.RemoveHandle(UpdateMatchingTime);
        base.OnDispose();
    }

    /// <summary>Forgets the match, but not the data of the two players, which are still shown.</summary>
    public void ResetMatchState()
    {
        RoomId = 0;
        State = PLayerStateEnum.Idle;
        IsWaitMatchRsp = false;
        BattleState = PvpBattleState.unKnown;
        RobotConfig = null;
        WaveEndMy = false;
        WaveEndEnemy = false;
        EnemyDie = false;
        HasOpponentGivenUp = false;
        IsShipLost = false;
        CurScore = 0;
        EnemyScore = 0;
        EnemyWave = 1;
        EnemyFireLv = 1;
        enemyHpPercent = FullHealthPercent;
        interpereWeights.Clear();
        TempPackages.Clear();
    }

    private sealed class ReportTimer
    {
        public float Interval;
    }
}
