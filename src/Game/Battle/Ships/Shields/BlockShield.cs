using System.Collections;

namespace Proj_pavik;

/// <summary>A shield with charges, each of which takes one hit.</summary>
/// <remarks>Some ships get charges back with time, and all ships can pick up one. Each ship of the line-up keeps its own charges.</remarks>
public sealed class BlockShield(SceneObject owner, float scale)
{
    private const float InvulnerableSeconds = 0.5f;
    private const float EffectSeconds = 1;

    private readonly SceneObject? effect = ShieldEffect.CreateHidden("Item/pavik09_eff_hudun", owner, new Vector3(0, -1, 0), scale);
    private readonly Dictionary<int, int> countByKey = [];
    private int countKey;
    private int maxCount;
    private float chargeTime;
    private float chargeTimer;

    public int ChargeCount { get; private set; }

    private int Capacity => Math.Max(maxCount, 1);

    public bool HasLeft() => ChargeCount > 0;

    public bool IsMax() => ChargeCount >= maxCount;

    /// <summary>Adds charges, or uses them up for a hit. After that, no hit harms the ship for a moment.</summary>
    public void Switch(bool on, int number)
    {
        ChargeCount = on ? Math.Min(ChargeCount + number, Capacity) : Math.Max(ChargeCount - number, 0);
        countByKey[countKey] = ChargeCount;
        if (on)
            return;
        StageDataManager.RuntimePlayer?.AddDivineShield(InvulnerableSeconds);
        StageSingleControl.Instance.StartRoutine(ShowBlockEffect());
    }

    /// <summary>Switches to the charges that the given ship has left.</summary>
    /// <param name="key">The ship that has the charges.</param>
    /// <param name="max">Up to how many charges come back with time; 0 if no charge comes back.</param>
    /// <param name="seconds">How many seconds one charge takes.</param>
    public void SetMaxNumAndCD(int key, int max, float seconds, bool resetsTimer)
    {
        countKey = key;
        maxCount = max;
        chargeTime = seconds;
        ChargeCount = Math.Min(ChargeCount, Capacity);
        if (!countByKey.TryAdd(key, ChargeCount))
            ChargeCount = countByKey[key];
        if (resetsTimer)
            chargeTimer = 0;
    }

    /// <summary>Lets the shield charge; called once a frame.</summary>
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

    /// <summary>Takes the charges away, until <see cref="SetMaxNumAndCD"/> brings back what each ship had left.</summary>
    public void ReSet()
    {
        effect?.SetActive(false);
        ChargeCount = 0;
    }

    private IEnumerator ShowBlockEffect()
    {
        if (!effect.IsAlive())
            yield break;
        effect.SetActive(false);
        effect.SetActive(true);
        yield return Wait.Seconds(EffectSeconds);
        if (effect.IsAlive())
            effect.SetActive(false);
    }
}
