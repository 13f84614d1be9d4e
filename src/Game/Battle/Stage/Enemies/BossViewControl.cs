namespace Proj_pavik;

/// <summary>Shows and hides the parts of a boss, and switches the colliders on which the boss can be hit.</summary>
public sealed class BossViewControl : Component
{
    /// <summary>The mounts for weapons and summoned enemies. Table rows name a mount by its index.</summary>
    public Transform[] InsPoints = [];

    /// <summary>The looks that the boss can have: which parts are shown, and which are hidden.</summary>
    public ShowData[] showDatas = [];

    public SceneObject[] AllColliders = [];

    /// <summary>The colliders of each phase.</summary>
    public List<GoArray> AllStateColliders = [];

    /// <summary>The index of the look at the start; with 0, the parts stay as the template has them.</summary>
    public int DefaultShowDatasndex;

    /// <summary>The phase whose colliders are on at the start; with 0, the colliders stay as the template has them.</summary>
    public int DefaultColliderIndex;

    private readonly Dictionary<SceneObject, Look> defaultLooks = [];

    /// <param name="phase">The phase whose colliders are switched on; -1 switches all off.</param>
    public void SwitchStateCollider(int phase)
    {
        SetAllActive(AllColliders, false);
        if (phase < 0)
            return;
        if (phase < AllStateColliders.Count)
            SetAllActive(AllStateColliders[phase].gos, true);
        else
            Log.Error("阶段碰撞体组 数组越界");
    }

    public void SwitchView(int view)
    {
        if ((uint)view >= (uint)showDatas.Length)
            return;
        var shown = showDatas[view];
        if (shown.stateArray_Show.Length == 0)
            shown.ResetShow();
        if (shown.stateArray_Hide.Length == 0)
            shown.ResetHide();
        SetPartsVisible(shown.showArray, shown.stateArray_Show, true);
        SetPartsVisible(shown.HideArray, shown.stateArray_Hide, false);
    }

    /// <summary>Resets all parts to how the template has them, because a boss that comes from the pool may have changed before.</summary>
    public void InitDefaultActive()
    {
        if (defaultLooks.Count == 0)
        {
            for (var child = Transform.FirstChild; child is not null; child = child.NextSibling)
                SaveDefaultLook(child.SceneObject);
            foreach (var part in (SceneObject[])[.. AllColliders, .. showDatas.SelectMany(static view => view.showArray.Concat(view.HideArray))])
                SaveDefaultLook(part);
            return;
        }

        foreach (var (part, (isActive, scale)) in defaultLooks)
        {
            if (!part.IsAlive())
                continue;
            part.SetActive(isActive);
            part.Transform.LocalScale = scale;
        }
    }

    public bool CheckCollider2D() => AllColliders.Length > 0 && AllColliders[0].IsAlive();

    /// <summary>Returns a random one of the colliders that can be hit now.</summary>
    public SceneObject? RandomOneCollider2D()
    {
        if (!CheckCollider2D())
            return null;
        var active = Array.FindAll(AllColliders, static part => part.IsAlive() && part.ActiveSelf);
        return active.Length == 0 ? AllColliders[0] : Utils_Random.GetRandom(active);
    }

    protected override void OnEnabled()
    {
        InitDefaultActive();
        if (DefaultShowDatasndex > 0)
            SwitchView(DefaultShowDatasndex);
        if (DefaultColliderIndex > 0)
            SwitchStateCollider(DefaultColliderIndex);
    }

    private static void SetAllActive(SceneObject[] parts, bool on)
    {
        foreach (var part in parts)
            if (part.IsAlive())
                part.SetActive(on);
    }

    private static void SetPartsVisible(SceneObject[] parts, bool[] areOnBones, bool on)
    {
        for (var i = 0; i < parts.Length; i++)
        {
            if (!parts[i].IsAlive())
                continue;
            if (i < areOnBones.Length && areOnBones[i])
                parts[i].Transform.LocalScale = on ? Vector3.One : Vector3.Zero;
            else
                parts[i].SetActive(on);
        }
    }

    private void SaveDefaultLook(SceneObject part)
    {
        if (part.IsAlive())
            defaultLooks.TryAdd(part, new Look(part.ActiveSelf, part.Transform.LocalScale));
    }

    // This is a class and not a struct, because .NET would have to compile a dictionary of these structs at the moment when the first boss appears.
    private sealed record Look(bool IsActive, Vector3 Scale);
}
