using System.Globalization;
using Proj_pavik;

namespace Pavik.Players;

/// <summary>The measurements of one battle, such as how long it took, how often the ship was hit and how many bullets were on the field.</summary>
public sealed class BattleReport(Mission mission)
{
    private const float FramesPerSecond = 60;

    // If an enemy isn't hit for this many frames, it no longer counts as under fire.
    private const int FramesBetweenShots = 12;

    // How far to each side of the ship gaps are measured; a player would see gaps further away too late.
    private const float Reach = 27;

    private const int SmallRisk = 1;
    private const int LargeRisk = 4;

    private readonly Dictionary<ShipView_Enemy, Target> targets = [];
    private readonly List<(EnemyConfig Enemy, int Wave, float Seconds)> kills = [];
    private readonly List<string> hits = [];
    private int frames;
    private long thingsSeen;
    private int framesInPeace;
    private int empty;
    private int bossFrames;
    private int framesBeforeWave;

    public Mission Mission => mission;

    public bool IsWon { get; set; }

    /// <summary>The seconds from the first wave to the end of the last enemy.</summary>
    public float Seconds => frames / FramesPerSecond;

    /// <summary>The wave that is being fought, from 1 on.</summary>
    public int Wave { get; private set; }

    /// <summary>The seconds since the present wave began.</summary>
    public float SecondsOfWave => (frames - framesBeforeWave) / FramesPerSecond;

    /// <summary>The moments at which the ship was hit.</summary>
    public IReadOnlyList<string> Hits => hits;

    public int Waves => StageDictionary.GetParam(mission.id)!.waveCount;

    /// <summary>The seconds from the arrival of the boss until it is destroyed; 0 if there is no boss.</summary>
    public float BossSeconds => bossFrames / FramesPerSecond;

    /// <summary>The longest time without an enemy in sight, in seconds.</summary>
    public float LongestWait { get; private set; }

    public string LongestWaitEnd { get; private set; } = "";

    /// <summary>How many hits with the strongest enemy's attack value destroy a ship with full health.</summary>
    public float HitsToFall { get; private set; } = float.MaxValue;

    /// <summary>How much room bullets and beams left the ship at the tightest moment: the widest gap near the ship, at its height.</summary>
    public float NarrowestGap { get; private set; } = float.MaxValue;

    public string NarrowestGapAt { get; private set; } = "";

    /// <summary>How many bullets, beams and dangerous areas are on the field, on average.</summary>
    public float Fire => frames == 0 ? 0 : thingsSeen / (float)frames;

    /// <summary>The share of the time without any bullet, beam or area on the field.</summary>
    public float Peace => frames == 0 ? 0 : framesInPeace / (float)frames;

    /// <summary>When the first bullet, beam or area came, in seconds.</summary>
    public float? FirstFire { get; private set; }

    /// <summary>How many seconds of fire usually destroy a small enemy in the first third of the waves; null if none was destroyed.</summary>
    public float? SmallAtFirst => SecondsToKill(kill => kill.Enemy.Risk == SmallRisk && kill.Wave <= (Waves + 2) / 3);

    /// <summary>How many seconds of fire usually destroy a small enemy in the last third of the waves; null if none was destroyed.</summary>
    public float? SmallAtLast => SecondsToKill(kill => kill.Enemy.Risk == SmallRisk && kill.Wave > Waves * 2 / 3);

    /// <summary>How many seconds of fire usually destroy a large enemy.</summary>
    public float? Large => SecondsToKill(static kill => kill.Enemy.Risk == LargeRisk);

    private string Moment => string.Create(CultureInfo.InvariantCulture, $"{Seconds:0} s (wave {Wave})");

    public void AddHit() => hits.Add(Moment);

    /// <summary>Measures the present frame. This must be called once in each frame.</summary>
    public void Measure(List<Sight> sights)
    {
        frames++;
        if (Wave <= StageDataManager.CurWave && Wave < Waves)
        {
            Wave = StageDataManager.CurWave + 1;
            framesBeforeWave = frames;
        }

        var isEmpty = true;
        foreach (var enemy in Stage_EnemyControl.GetAliveEnemy())
        {
            isEmpty &= enemy.m_moveEnemy?.IsInScene() != true;
            if (enemy is { runTimeShip: { } ship, m_EnemyConfig: { } row })
                Watch(enemy, ship, row);
        }

        foreach (var (enemy, target) in targets.Where(entry => entry.Value.LastSeen < frames).ToArray())
        {
            targets.Remove(enemy);
            if (target.LastHit > frames - FramesBetweenShots)
                kills.Add((target.Row, Wave, target.FramesUnderFire / FramesPerSecond));
        }

        var fire = sights.Count(static sight => IsFire(sight));
        thingsSeen += fire;
        if (fire > 0)
            FirstFire ??= Seconds;
        else
            framesInPeace++;
        empty = isEmpty ? empty + 1 : 0;
        if (empty / FramesPerSecond > LongestWait)
            (LongestWait, LongestWaitEnd) = (empty / FramesPerSecond, Moment);
        var gap = FindGap(sights);
        if (gap < NarrowestGap)
            (NarrowestGap, NarrowestGapAt) = (gap, Moment);
    }

    public override string ToString()
    {
        var kinds = kills.Select(static kill => kill.Enemy.Prefab).Distinct();
        return string.Create(
            CultureInfo.InvariantCulture,
            $"{mission.id}: {(IsWon ? "won" : "lost")} after {Seconds:0} s and {Waves} waves, struck {hits.Count} times ({string.Join(", ", hits)}), "
            + $"{Fire:0} bullets on the field, none for {100 * Peace:0} % of the time\n"
            + $"  longest wait {LongestWait:0.0} s until {LongestWaitEnd}, {BossSeconds:0} s of a boss, {HitsToFall:0.0} hits to fall, "
            + $"narrowest gap {NarrowestGap:0.0} at {NarrowestGapAt}\n"
            + $"  seconds of fire: {string.Join(", ", kinds.Select(DescribeKills))}");
    }

    private string DescribeKills(string kind)
        => string.Create(CultureInfo.InvariantCulture, $"{kind} {SecondsToKill(kill => kill.Enemy.Prefab == kind):0.0}");

    private float? SecondsToKill(Func<(EnemyConfig Enemy, int Wave, float Seconds), bool> isMeant)
    {
        var seconds = kills.Where(isMeant).Select(static kill => kill.Seconds).Order().ToList();
        return seconds.Count == 0 ? null : seconds[seconds.Count / 2];
    }

    private static bool IsFire(in Sight sight) => sight.Kind is SightKind.Bullet or SightKind.Beam or SightKind.Area;

    private void Watch(ShipView_Enemy enemy, RunTimeShipData ship, EnemyConfig row)
    {
        if (!targets.TryGetValue(enemy, out var target) || target.Row != row)
            targets[enemy] = target = new Target(row) { Health = ship.GetHP() };
        if (ship.GetHP() < target.Health)
        {
            target.FramesUnderFire += Math.Min(frames - target.LastHit, FramesBetweenShots);
            target.LastHit = frames;
        }

        bossFrames += row.IsBoss;
        target.Health = ship.GetHP();
        target.LastSeen = frames;
        if (StageDataManager.RuntimePlayer is { } player)
            HitsToFall = Math.Min(HitsToFall, player.HP.GetValueMax() / (float)Math.Max(1, ship.GetAttackValue()));
    }

    private static float FindGap(List<Sight> sights)
    {
        var ship = StageDataManager.GetPlayerPos();
        var (left, right) = (Math.Max(-GlobalConstData.MoveRectSize.X, ship.X - Reach), Math.Min(GlobalConstData.MoveRectSize.X, ship.X + Reach));
        var widest = 0f;
        var spans = from sight in sights
                    where IsFire(sight) && sight.StartsIn == 0
                    let span = sight.SpanAt(ship.Y, Bot.ShipRadius)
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

    private sealed class Target(EnemyConfig row)
    {
        public readonly EnemyConfig Row = row;
        public long Health;
        public int LastHit;
        public int LastSeen;
        public int FramesUnderFire;
    }
}
