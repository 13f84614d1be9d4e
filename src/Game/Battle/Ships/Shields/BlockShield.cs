using System.Collections;

namespace Proj_pavik;

/// <summary>Charges, each of which takes one hit. Some ships get them back with time, all can hold one that they find, and each of the line-up keeps its own.</summary>
public sealed class BlockShield(SceneObject owner, float scale)
{
    private const float SafeSeconds = 0.5f;
    private const float SeenSeconds = 1;

    private readonly SceneObject? effect = ShieldEffect.Make("Item/pavik09_eff_hudun", owner, new Vector3(0, -1, 0), scale);
    private readonly Dictionary<int, int> countByKey = [];
    private int countKey;
    private int maxCount;
    private float chargeTime;
    private float chargeTimer;

    public int Count { get; private set; }

    private int Room => Math.Max(maxCount, 1);

    public bool HasLeft() => Count > 0;

    public bool IsMax() => Count >= maxCount;

    /// <summary>Adds charges, or spends them on a hit: then the ship is safe for a moment.</summary>
    public void Switch(bool on, int number)
    {
        countByKey[countKey] = Count = on ? Math.Min(Count + number, Room) : Math.Max(Count - number, 0);
        if (on)
            return;
        StageDataManager.RuntimePlayer?.AddDivineShield(SafeSeconds);
        StageSingleControl.Instance.StartRoutine(ShowSpent());
    }

    /// <summary>Goes on with the charges that were left under that key.</summary>
    /// <param name="key">The ship.</param>
    /// <param name="max">0 ends the charging.</param>
    /// <param name="seconds">For one charge.</param>
    public void SetMaxNumAndCD(int key, int max, float seconds, bool resetsTimer)
    {
        (countKey, maxCount, chargeTime) = (key, max, seconds);
        Count = Math.Min(Count, Room);
        if (!countByKey.TryAdd(key, Count))
            Count = countByKey[key];
        if (resetsTimer)
            chargeTimer = 0;
    }

    /// <summary>Charges, once a frame.</summary>
    public void Update(float elapsed)
    {
        if (maxCount == 0 || IsMax())
            return;
        chargeTimer += elapsed;
        if (chargeTimer < chargeTime)
            return;
        Switch(true, 1);
        chargeTimer -= chargeTime;
    }

    /// <summary>What each ship had left is kept.</summary>
    public void ReSet()
    {
        effect?.SetActive(false);
        Count = 0;
    }

    private IEnumerator ShowSpent()
    {
        if (!effect.IsAlive())
            yield break;
        effect.SetActive(false);
        effect.SetActive(true);
        yield return Wait.Seconds(SeenSeconds);
        if (effect.IsAlive())
            effect.SetActive(false);
    }
}
