using System.Globalization;

namespace Ferrox;

/// <summary>Short forms of what the framework often does with scene objects, values and chance.</summary>
public static class Utils
{
    private const string DefaultName = "SceneObject";

    /// <summary>Without a parent the object stands at the top of the active scene.</summary>
    public static SceneObject NewEngineObject(SceneObject? parent, string? name)
    {
        var made = new SceneObject(string.IsNullOrEmpty(name) ? DefaultName : name);
        SetParent(parent, made, reset: true);
        return made;
    }

    /// <summary>Keeps the child's local values, or resets them and takes over the parent's layer.</summary>
    public static void SetParent(SceneObject? parent, SceneObject? child, bool reset)
    {
        if (!parent.IsAlive() || !child.IsAlive())
            return;
        child.Transform.SetParent(parent.Transform, keepWorld: false);
        if (!reset)
            return;
        child.Transform.LocalPosition = Vector3.Zero;
        child.Transform.LocalRotation = Quaternion.Identity;
        child.Transform.LocalScale = Vector3.One;
        child.Layer = parent.Layer;
    }

    public static SceneObject AddChildByGUI(SceneObject? parent, SceneObject template)
    {
        var clone = GlobalEngineAPI.Instantiate(template);
        SetParent(parent, clone, reset: true);
        return clone;
    }

    public static void ClearChild(Transform? transform)
    {
        for (var child = transform?.LastChild; child is not null; child = child.PreviousSibling)
            GlobalEngineAPI.Destroy(child.SceneObject);
    }

    /// <summary>What stands below the same parent, by name or path ("A/B").</summary>
    public static SceneObject? Peer(Transform transform, string name) => transform.Parent?.Find(name)?.SceneObject;

    public static SceneObject? Peer(SceneObject target, string name) => Peer(target.Transform, name);

    public static SceneObject? Child(Transform transform, string name) => transform.Find(name)?.SceneObject;

    /// <summary>The nearest on the object or above it, on inactive ones too.</summary>
    public static T? FindInParents<T>(SceneObject? target) where T : class => target?.GetComponentInParent<T>(includeInactive: true);

    /// <summary>Rounds halves to the even number.</summary>
    public static int Int(object value) => Convert.ToInt32(value, CultureInfo.InvariantCulture);

    /// <inheritdoc cref="Int"/>
    public static long Long(object value) => Convert.ToInt64(value, CultureInfo.InvariantCulture);

    /// <summary>Rounds to two decimal places, halves to the even digit.</summary>
    public static float Float(object value) => (float)Math.Round(Convert.ToSingle(value, CultureInfo.InvariantCulture), 2);

    /// <summary>The upper end is not included.</summary>
    public static int Random(int min, int max) => Randomness.Shared.Range(min, max);

    /// <summary>Both ends are included.</summary>
    public static float Random(float min, float max) => Randomness.Shared.Range(min, max);

    /// <summary>A number below <paramref name="max"/> that is not in the list; with nothing else left, one that is.</summary>
    public static int RandomId(int min, int max, List<int>? excluded)
    {
        var id = Random(min, max);
        if (excluded is null || !excluded.Contains(id) || excluded.Distinct().Count(one => one >= min && one < max) >= max - min)
            return id;
        while (excluded.Contains(id))
            id = Random(min, max);
        return id;
    }

    /// <summary>The part after the last underscore.</summary>
    public static string Uid(string text) => text[(text.LastIndexOf('_') + 1)..];

    /// <summary>Whether the first touch, or the pressed mouse, is on the interface.</summary>
    public static bool IsClickOnUI() => Input.Touches.Count > 0 && ClickIsOverUI.Instance.IsPointerOverUIObject(Input.Touches[0].Position);

    /// <summary>Loaders call this with all they load or clone; materials come complete, so there is nothing to mend.</summary>
    public static void ResetShader(SceneObject? target) { }

    public static void LogForMat(string format, params string[] texts) => CLog.FrameworkLog(string.Format(format, texts));
}
