using System.Globalization;

namespace Proj_pavik;

/// <summary>Evaluates texts from tables for one ship, and caches the results. A cached result stays the same even if the ship changes later.</summary>
public sealed class AttributeTemp
{
    private readonly Dictionary<string, int> intCache = [];
    private readonly Dictionary<string, float> floatCache = [];

    public int GetTemp_int(string text, IRunTimeShip ship)
    {
        if (intCache.TryGetValue(text, out var value))
            return value;
        value = AttributeInterPreter.ConvorStringToInt(text, ship);
        intCache.Add(text, value);
        return value;
    }

    /// <summary>Evaluates a text from a table. If the result is no number, writes a log line and returns 0.</summary>
    public float GetTemp_float(string text, IRunTimeShip ship)
    {
        if (floatCache.TryGetValue(text, out var value))
            return value;
        var result = AttributeInterPreter.ConvorStringAttribute(text, ship);
        if (!float.TryParse(result, NumberStyles.Float, CultureInfo.InvariantCulture, out value))
            Log.Error($"The value '{text}' of ship {ship.GetShipID()} gives '{result}', which is not a number, so the game uses 0.");
        floatCache.Add(text, value);
        return value;
    }

    public void Clear()
    {
        intCache.Clear();
        floatCache.Clear();
    }
}
