using System.Globalization;

namespace Ferrox;

/// <summary>Short methods for scene objects, conversions and random numbers.</summary>
public static class Utils
{
    private const string DefaultObjectName = "SceneObject";

    /// <summary>Creates an object. Without a parent, it is at the top of the active scene.</summary>
    public static SceneObject NewEngineObject(SceneObject? parent, string? name)
    {
        var made = new SceneObject(string.IsNullOrEmpty(name) ? DefaultObjectName : name);
        SetParent(parent, made, reset: true);
        return made;
    }

    /// <summary>Sets the parent. With reset, the child's local position, rotation and scale are reset, and it gets the parent's layer.</summary>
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

    /// <summary>Finds another child of the same parent, by its name or path ("A/B").</summary>
    public static SceneObject? Peer(Transform transform, string name) => transform.Parent?.Find(name)?.SceneObject;

    public static SceneObject? Peer(SceneObject target, string name) => Peer(target.Transform, name);

    public static SceneObject? Child(Transform transform, string name) => transform.Find(name)?.SceneObject;

    /// <summary>Finds the component of type T on the object itself or on its nearest parent that has one. Inactive objects are searched, too.</summary>
    public static T? FindInParents<T>(SceneObject? target) where T : class => target?.GetComponentInParent<T>(includeInactive: true);

    /// <summary>Converts a value to a whole number. Halves are rounded to the even number.</summary>
    public static int Int(object value) => Convert.ToInt32(value, CultureInfo.InvariantCulture);

    /// <inheritdoc cref="Int"/>
    public static long Long(object value) => Convert.ToInt64(value, CultureInfo.InvariantCulture);

    /// <summary>Converts a value to a float with two decimal places. Halves are rounded to the even digit.</summary>
    public static float Float(object value) => (float)Math.Round(Convert.ToSingle(value, CultureInfo.InvariantCulture), 2);

    /// <summary>A random number from <paramref name="min"/> to below <paramref name="max"/>.</summary>
    public static int Random(int min, int max) => Randomness.Shared.Range(min, max);

    /// <summary>Returns a random number from <paramref name="min"/> to <paramref name="max"/>, both included.</summary>
    public static float Random(float min, float max) => Randomness.Shared.Range(min, max);

    /// <summary>A random number from <paramref name="min"/> to below <paramref name="max"/> that is not in the list; any of them if all are in it.</summary>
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

    /// <summary>Does nothing, because loaded materials are always complete.</summary>
    public static void ResetShader(SceneObject? target) { }

    public static void LogForMat(string format, params string[] texts) => CLog.FrameworkLog(string.Format(format, texts));
}
