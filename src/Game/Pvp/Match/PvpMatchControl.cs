using CommonGameModule.PbMsgCode;
using Proj_pavik.PbClientMsg;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Matches of one against one: both players fly the same waves, and each sees how the other fares.</summary>
/// <remarks>Ranked matches and survival share nearly everything. What only survival does begins with Sur.</remarks>
public sealed partial class PvpMatchControl : RichControlBase<PvpMatchControl>
{
    public const int RankedMode = 1;
    public const int SurvivalMode = 2;

    /// <summary>Of both modes, for a player who has never fought.</summary>
    private const int FirstScore = 1000;

    private const float WholeHealth = 100;

    private readonly List<Utils_Random.RW> interpereWeights = [];

    private int myEntityId;
    private int enemyEntityId;
    private float enemyHpPercent = WholeHealth;

    /// <summary>Seconds until the next report of the own score and health.</summary>
    public static ref float PvpSendInterval => ref PerGame<Reports>.Instance.Interval;

    /// <summary>One of the two above, as the service said last.</summary>
    public int Mode { get; set; }

    /// <summary>0 for none.</summary>
    public long RoomId { get; private set; }

    /// <summary>What the match service takes the player for.</summary>
    public PLayerStateEnum State { get; set; }

    /// <summary>An opponent was asked for, and the service has not answered yet.</summary>
    public bool IsWaitMatchRsp { get; set; }

    /// <summary>Nobody is at the other end: the mode plays the opponent.</summary>
    public bool IsRobot { get; set; }

    public PvpPlayerData? MyPlayerData { get; set; }

    public PvpPlayerData? EnemyPlayerData { get; set; }

    public int CurScore { get; set; }

    public int EnemyScore { get; set; }

    /// <summary>The wave that the opponent has reached, from 1.</summary>
    public int EnemyWave { get; set; }

    public int EnemyFireLv { get; set; }

    public bool EnemyDie { get; set; }

    /// <summary>The opponent has given up.</summary>
    public bool HasEnemyLeft { get; set; }

    /// <summary>The player's ship has fallen, and does not come back.</summary>
    public bool HasFallen { get; set; }

    /// <summary>Kept by the modes.</summary>
    public PvpBattleState BattleState { get; set; }

    /// <summary>How the robot plays; none against a player.</summary>
    public PvpRobotConfig? RobotConfig { get; set; }

    /// <summary>The health of a robot, which never falls below 0.</summary>
    public long EnemyCurHp
    {
        get;
        set => field = Math.Max(0, value);
    }

    /// <summary>Seconds until the opponent counts as gone.</summary>
    public float NotRecivedMsgCountdown { get; set; }

    /// <summary>Seconds until the own line counts as lost.</summary>
    public float NotSendMsgCountdown { get; set; }

    public bool WaveEndMy { get; set; }

    public bool WaveEndEnemy { get; set; }

    /// <summary>Whoever comes home finds the ranked lobby open.</summary>
    public bool NeedRetnter { get; set; }

    /// <summary>The last win box.</summary>
    public List<UserTempPackage> TempPackages { get; } = [];

    /// <summary>Neither player was better, and both have won.</summary>
    public bool IsEven => !HasEnemyLeft && (Mode == SurvivalMode
        ? EnemyDie == HasFallen && (HasFallen || CurScore == EnemyScore)
        : !WaveEndMy && !WaveEndEnemy && CurScore == EnemyScore);

    public bool IsOnGaming => BattleState is PvpBattleState.Gameing or PvpBattleState.Waiting;

    public bool IsNotInBattle => BattleState is PvpBattleState.unKnown or PvpBattleState.Finish;

    /// <summary>None while it is closed.</summary>
    public PvpMatchInfoUI? MatchInfoUI => Windows.GetUI<PvpMatchInfoUI>();

    /// <inheritdoc cref="MatchInfoUI"/>
    public SurPvpMatchInfoUI? SurPvpMatchInfoUI => Windows.GetUI<SurPvpMatchInfoUI>();

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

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
        InitRankedData();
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

    /// <summary>Forgets the match. Who the players were is still shown afterwards.</summary>
    public void ResetMatchState()
    {
        (RoomId, State, IsWaitMatchRsp) = (0, PLayerStateEnum.Idle, false);
        (BattleState, RobotConfig) = (PvpBattleState.unKnown, null);
        (WaveEndMy, WaveEndEnemy, EnemyDie, HasEnemyLeft, HasFallen) = (false, false, false, false, false);
        (CurScore, EnemyScore, EnemyWave, EnemyFireLv) = (0, 0, 1, 1);
        enemyHpPercent = WholeHealth;
        interpereWeights.Clear();
        TempPackages.Clear();
    }

    private sealed class Reports
    {
        public float Interval;
    }
}
