using System.Runtime.InteropServices;

namespace Proj_pavik;

/// <summary>A thin beam that the walls of the field reflect. 0 points up, 90 right.</summary>
public sealed class VlyRefractLaserShot : LineLaser
{
    private const int FirstSweepParameterIndex = 5;

    // The most reflections of one beam, so that a wrong table row cannot freeze the game.
    private const int MaxReflections = 20;

    // How far to each side the beam hits ships, as a share of its width.
    private const float HitRadiusFactor = 0.5f / 100;

    // Ships that are further than this to the left or right of the middle do not stop the beam.
    private const float FieldEdge = 53.8f;

    // After a reflection, the search for the next wall begins this far from the last one; otherwise, it would find the same wall again.
    private const float WallOffset = 0.1f;

    /// <summary>Whether the beam goes through the ships that it hits.</summary>
    public bool isPenetrate;

    /// <summary>Whether the top and the bottom of the field reflect the beam, too.</summary>
    public bool isReflectingOnTopBottom;

    /// <summary>The effect that is shown at the end of the beam's first part.</summary>
    public SceneObject? ShoujiEffect;

    /// <summary>The template of the effect that is shown at each wall.</summary>
    public SceneObject? AttackWallEffect;

    /// <summary>The line that shows the whole way of the beam before it fires; null in templates without one.</summary>
    public LineRenderer? WarnLine;

    private readonly List<SceneObject> wallEffectList = [];
    private readonly List<ContactHit> shipHits = [];
    private BulletCallBack? damageRegistry;
    private Vector3[] corners = [];
    private Vector3[] linePoints = [];
    private int maxReflectTimes;
    private float radius;

    private int ReflectingWallsMask => isReflectingOnTopBottom
        ? BattleLayers.GetMask(BattleLayers.SideWalls) | BattleLayers.GetMask(BattleLayers.EndWalls)
        : BattleLayers.GetMask(BattleLayers.SideWalls);

    public override void InitLaser(int mask, float[] param)
    {
        base.InitLaser(mask, param);
        maxReflectTimes = (int)Math.Clamp(param[2], 0, MaxReflections);
        SetWidth(param[3], param[4]);
        radius = param[3] * HitRadiusFactor;
        SetSweeps(LaserData.ReadSweeps(param.AsSpan(FirstSweepParameterIndex)));
        corners = new Vector3[maxReflectTimes + 2];
        linePoints = new Vector3[4 * maxReflectTimes + 5];
    }

    protected override void UpdateBeam()
    {
        var isStrikeDue = CountDueHits() > 0;
        TraceBeam(Angle);
        Draw(Line);
        FasheEffects?.Transform.LookAt2D(corners[1].AsVector2(), -90);
        if (ShoujiEffect is not null)
        {
            ShoujiEffect.Transform.Position = corners[1];
            ShoujiEffect.SetActive(true);
        }

        UpdateWallEffects();
        ProcessShipHits(isStrikeDue);
    }

    protected override void SetLaserActive(bool isOn)
    {
        base.SetLaserActive(isOn);
        ShoujiEffect?.SetActive(false);
        HideUnusedWallEffects(0);
    }

    protected override void SetWarningVisible(bool isOn)
    {
        base.SetWarningVisible(isOn);
        if (WarnLine is not null)
            WarnLine.Enabled = isOn;
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (WarnLine is not { Enabled: true })
            return;
        TraceBeam(CurrentSweep.StartAngel, isWarning: true);
        Draw(WarnLine);
    }

    /// <summary>Fills the line with points that keep its corners sharp: for each part, one in the middle and one close to each of its corners.</summary>
    internal static void SetOptimizedPoints(ReadOnlySpan<Vector3> corners, Span<Vector3> line)
    {
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            var (from, to) = (corners[i], corners[i + 1]);
            var length = Vector3.Distance(from, to);
            var piece = length > 1e-5f ? (to - from) / length * MathF.Min(length / 4, 1) : Vector3.Zero;
            line[4 * i] = from;
            line[4 * i + 1] = from + piece;
            line[4 * i + 2] = (from + to) / 2;
            line[4 * i + 3] = to - piece;
        }

        line[^1] = corners[^1];
    }

    private void Draw(LineRenderer line)
    {
        SetOptimizedPoints(corners, linePoints);
        line.SetPoints(linePoints);
    }

    // Finds the way of the beam from wall to wall. Ships do not stop it while only the warning line is drawn.
    private void TraceBeam(float angle, bool isWarning = false)
    {
        shipHits.Clear();
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        var (from, way) = (Transform.Position.AsVector2(), new Vector2(sin, cos));
        corners[0] = new Vector3(from, 0);
        for (var i = 0; i <= maxReflectTimes; i++)
        {
            var walls = i == maxReflectTimes ? BattleLayers.GetMask(BattleLayers.DestroyArea) : ReflectingWallsMask;
            var start = from + way * WallOffset;
            var isThrownBack = Contacts.RayCast(start, way, out var wall, layerMask: walls);
            var meetsWall = isThrownBack || Contacts.RayCast(start, way, out wall, layerMask: BattleLayers.GetMask(BattleLayers.DestroyArea));
            var end = meetsWall ? wall.Point : from + way * MaxLength;
            if (!isWarning && CollectShipHits(from, way, Vector2.Distance(from, end)) is { } stop)
            {
                end = stop;
                isThrownBack = false;
            }

            corners[i + 1] = new Vector3(end, 0);
            if (!isThrownBack)
            {
                corners.AsSpan(i + 1).Fill(corners[i + 1]);
                return;
            }

            (from, way) = (end, Vector2.Reflect(way, wall.Normal));
        }
    }

    // Collects the ships that this part of the beam hits. Returns the point where one of them stops the beam, or null.
    private Vector2? CollectShipHits(Vector2 from, Vector2 way, float length)
    {
        var found = StageSingleControl.Instance.RaycastHit2DArrayPool.Get();
        var targets = isPenetrate ? found.array.AsSpan() : found.array.AsSpan(0, 1);
        targets = targets[..Contacts.CircleCast(from, radius, way, targets, length, hitLayerMask | blockLayerMask)];
        foreach (ref readonly var hit in targets)
            shipHits.Add(hit);
        found.Release();
        return !isPenetrate && targets.Length > 0 && MathF.Abs(targets[0].Collider.Transform.Position.X) < FieldEdge ? targets[0].Point : null;
    }

    private void ProcessShipHits(bool isStrikeDue)
    {
        if (m_BulletInfo is null)
            return;
        if (damageRegistry?.bulletInfo != m_BulletInfo)
            damageRegistry = new BulletCallBack(m_BulletInfo);
        foreach (ref readonly var hit in CollectionsMarshal.AsSpan(shipHits))
        {
            if (damageRegistry.CheckInList(hit.Collider) || hit.Collider.GetComponent<BulletTriggerAgency>() is not { } receiver)
                continue;
            receiver.OnTriggerBullet(damageRegistry);
            if (isStrikeDue)
                receiver.OnTriggerBullet(m_BulletInfo);
        }

        damageRegistry.Clear();
    }

    private void UpdateWallEffects()
    {
        if (AttackWallEffect is null)
            return;
        var shown = 0;
        for (var i = 1; i < corners.Length && corners[i] != corners[i - 1]; i++)
        {
            if (shown == wallEffectList.Count)
                wallEffectList.Add(AttackWallEffect.Clone(AttackWallEffect.Transform.Parent));
            wallEffectList[shown].Transform.Position = corners[i];
            wallEffectList[shown].SetActive(true);
            shown++;
        }

        HideUnusedWallEffects(shown);
    }

    private void HideUnusedWallEffects(int firstUnused)
    {
        for (var i = firstUnused; i < wallEffectList.Count; i++)
            wallEffectList[i].SetActive(false);
    }
}
