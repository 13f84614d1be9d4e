namespace Proj_pavik;

/// <summary>Reads texts in which "&lt;…&gt;" stands for a value of the ship or the player, and "[…]" is to be worked out.</summary>
public static class AttributeInterPreter
{
    public static string ConvorStringAttribute(string text, IRunTimeShip? ship) => text;

    public static int ConvorStringToInt(string text, IRunTimeShip? ship) => 0;
}
