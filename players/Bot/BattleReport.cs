using System.Globalization;
using Proj_pavik;

namespace Pavik.Players;

/// <summary>The measurements of one battle, such as how long it took, how often the ship was hit and how many bullets were on the field.</summary>
public sealed class BattleReport(Mission mission)
{
    private const float FramesPerSecond = 60;

    // If an enemy isn't hit for this many frames, it no longer counts as under fire.
    private const int MaxFramesBetweenHits = 12;

    // How far to each side of the ship gaps are measured; a player would see gaps further away too late.
    private const float GapSearchDistance = 27;

    private const int SmallEnemyRisk = 1;
    private const int LargeEnemyRisk = 4;

    private readonly Dictionary<ShipView_Enemy, TrackedEnemy> trackedEnemies = [];
    private readonly List<(EnemyConfig Enemy, int Wave, float Seconds)> kills = [];
    private readonly List<string> hitTimeTexts = [];
    private int frameCount;
    private long dangerCountSum;
    private int framesWithoutFire;
    private int framesWithoutEnemy;
    private int bossFightFrames;
    private int waveStartFrame;

    public Mission Mission => mission;

    public bool IsWon { get; set; }

    /// <summary>The seconds from the first wave to the end of the last enemy.</summary>
    public float DurationSeconds => frameCount / FramesPerSecond;

    /// <summary>The wave that is being fought, from 1 on.</summary>
    public int CurrentWave { get; private set; }

    /// <summary>The seconds since the present wave began.</summary>
    public float CurrentWaveSeconds => (frameCount - waveStartFrame) / FramesPerSecond;

    /// <summary>The moments at which the ship was hit.</summary>
    public IReadOnlyList<string> HitTimeTexts => hitTimeTexts;

    public int WaveCount => StageDictionary.GetParam(mission.id)!.waveCount;

    /// <summary>The seconds from the arrival of the boss until it is destroyed; 0 if there is no boss.</summary>
    public float BossFightSeconds => bossFightFrames / FramesPerSecond;

    /// <summary>The longest time without an enemy in sight, in seconds.</summary>
    public float MaxSecondsWithoutEnemy { get; private set; }

    public string MaxWaitWithoutEnemyEndText { get; private set; } = "";

    /// <summary>How many hits with the strongest enemy's attack value destroy a ship with full health.</summary>
    public float HitsToDestroyShip { get; private set; } = float.MaxValue;

    /// <summary>How much room bullets and beams left the ship at the tightest moment: the widest gap near the ship, at its height.</summary>
    public float MinWidestGap { get; private set; } = float.MaxValue;

    public string MinWidestGapTimeText { get; private set; } = "";

    /// <summary>How many bullets, beams and dangerous areas are on the field, on average.</summary>
    public float AverageDangerCount => frameCount == 0 ? 0 : dangerCountSum / (float)frameCount;

    /// <summary>The share of the time without any bullet, beam or area on the field.</summary>
    public float FireFreeShare => frameCount == 0 ? 0 : framesWithoutFire / (float)frameCount;

    /// <summary>When the first bullet, beam or area came, in seconds.</summary>
    public float? FirstFireSeconds { get; private set; }

    /// <summary>How many seconds of fire usually destroy a small enemy in the first third of the waves; null if none was destroyed.</summary>
    public float? EarlySmallEnemyKillSeconds => GetMedianKillSeconds(kill => kill.Enemy.Risk == SmallEnemyRisk && kill.Wave <= (WaveCount + 2) / 3);

    /// <summary>How many seconds of fire usually destroy a small enemy in the last third of the waves; null if none was destroyed.</summary>
    public float? LateSmallEnemyKillSeconds => GetMedianKillSeconds(kill => kill.Enemy.Risk == SmallEnemyRisk && kill.Wave > WaveCount * 2 / 3);

    /// <summary>How many seconds of fire usually destroy a large enemy.</summary>
    public float? LargeEnemyKillSeconds => GetMedianKillSeconds(static kill => kill.Enemy.Risk == LargeEnemyRisk);

    private string CurrentTimeText => string.Create(CultureInfo.InvariantCulture, $"{DurationSeconds:0} s (wave {CurrentWave})");

    public void AddHit() => hitTimeTexts.Add(CurrentTimeText);

    /// <summary>Measures the present frame. This must be called once in each frame.</summary>
    public void MeasureFrame(List<SeenObject> sights)
    {
        frameCount++;
        if (CurrentWave <= StageDataManager.CurWave && CurrentWave < WaveCount)
        {
            CurrentWave = StageDataManager.CurWave + 1;
            waveStartFrame = frameCount;
        }

        var isEmpty = true;
        foreach (var enemy in Stage_EnemyControl.GetAliveEnemy())
        {
            isEmpty &= enemy.m_moveEnemy?.IsInScene() != true;
            if (enemy is { runTimeShip: { } ship, m_EnemyConfig: { } row })
                TrackEnemy(enemy, ship, row);
        }

        foreach (var (enemy, target) in trackedEnemies.Where(entry => entry.Value.LastSeenFrame < frameCount).ToArray())
        {
            trackedEnemies.Remove(enemy);
            if (target.LastHitFrame > frameCount - MaxFramesBetweenHits)
                kills.Add((target.Config, CurrentWave, target.FramesUnderFire / FramesPerSecond));
        }

        var fire = sights.Count(static sight => IsEnemyFire(sight));
        dangerCountSum += fire;
        if (fire > 0)
            FirstFireSeconds ??= DurationSeconds;
        else
            framesWithoutFire++;
        framesWithoutEnemy = isEmpty ? framesWithoutEnemy + 1 : 0;
        if (framesWithoutEnemy / FramesPerSecond > MaxSecondsWithoutEnemy)
            (MaxSecondsWithoutEnemy, MaxWaitWithoutEnemyEndText) = (framesWithoutEnemy / FramesPerSecond, CurrentTimeText);
        var gap = GetWidestGap(sights);
        if (gap < MinWidestGap)
            (MinWidestGap, MinWidestGapTimeText) = (gap, CurrentTimeText);
    }

    public override string ToString()
    {
        var kinds = kills.Select(static kill => kill.Enemy.Prefab).Distinct();
        return string.Create(
            CultureInfo.InvariantCulture,
            $"{mission.id}: {(IsWon ? "won" : "lost")} after {DurationSeconds:0} s and {WaveCount} waves, "
            + $"struck {hitTimeTexts.Count} times ({string.Join(", ", hitTimeTexts)}), "
            + $"{AverageDangerCount:0} bullets on the field, none for {100 * FireFreeShare:0} % of the time\n"
            + $"  longest wait {MaxSecondsWithoutEnemy:0.0} s until {MaxWaitWithoutEnemyEndText}, {BossFightSeconds:0} s of a boss, "
            + $"{HitsToDestroyShip:0.0} hits to fall, narrowest gap {MinWidestGap:0.0} at {MinWidestGapTimeText}\n"
            + $"  seconds of fire: {string.Join(", ", kinds.Select(DescribeKills))}");
    }

    private string DescribeKills(string kind)
        => string.Create(CultureInfo.InvariantCulture, $"{kind} {GetMedianKillSeconds(kill => kill.Enemy.Prefab == kind):0.0}");

    private float? GetMedianKillSeconds(Func<(EnemyConfig Enemy, int Wave, float Seconds), bool> isMeant)
    {
        var seconds = kills.Where(isMeant).Select(static kill => kill.Seconds).Order().ToList();
        return seconds.Count == 0 ? null : seconds[seconds.Count / 2];
    }

    private static bool IsEnemyFire(in SeenObject sight) => sight.Kind is SeenObjectKind.Bullet or SeenObjectKind.Beam or SeenObjectKind.Area;

    private void TrackEnemy(ShipView_Enemy enemy, RunTimeShipData ship, EnemyConfig row)
    {
        if (!trackedEnemies.TryGetValue(enemy, out var target) || target.Config != row)
            trackedEnemies[enemy] = target = new TrackedEnemy(row) { Health = ship.GetHP() };
        if (ship.GetHP() < target.Health)
        {
            target.FramesUnderFire += Math.Min(frameCount - target.LastHitFrame, MaxFramesBetweenHits);
            target.LastHitFrame = frameCount;
        }

        bossFightFrames += row.IsBoss;
        target.Health = ship.GetHP();
        target.LastSeenFrame = frameCount;
        if (StageDataManager.RuntimePlayer is { } player)
            HitsToDestroyShip = Math.Min(HitsToDestroyShip, player.HP.GetValueMax() / (float)Math.Max(1, ship.GetAttackValue()));
    }

    private static float GetWidestGap(List<SeenObject> sights)
    {
        var ship = StageDataManager.GetPlayerPos();
        var left = Math.Max(-GlobalConstData.MoveRectSize.X, ship.X - GapSearchDistance);
        var right = Math.Min(GlobalConstData.MoveRectSize.X, ship.X + GapSearchDistance);
        var widest = 0f;
        var spans = from sight in sights
                    where IsEnemyFire(sight) && sight.SecondsUntilDangerous == 0
                    let span = sight.GetHorizontalSpan(ship.Y, Bot.ShipRadius)
                    where span.Left < span.Right
                    orderby span.Left
                    select span;
        foreach (var span in spans)
        {
            widest = Math.Max(widest, Math.Min(span.Left, right) - left);
            left = Math.Max(left, span.Right);
        }

        return Math.Max(widest, right - left);
    }

    private sealed class TrackedEnemy(EnemyConfig row)
    {
        public readonly EnemyConfig Config = row;
        public long Health;
        public int LastHitFrame;
        public int LastSeenFrame;
        public int FramesUnderFire;
    }
}
