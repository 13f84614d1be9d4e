namespace Proj_pavik;

/// <summary>A step of a guide (tutorial): points at something on the screen, and explains it.</summary>
public sealed class GuideConfig : ConfigRow
{
    /// <summary>The next step; 0 or less after the last one.</summary>
    public int nextID;

    /// <summary>
    /// The width and height of the hole in the dark mask.
    /// With a width of 0, the hole is as large as the target; a missing height counts as 0.
    /// </summary>
    public int[] MouseSize = [];

    /// <summary>How far the hole and the pointer are moved away from the target, as x and y.</summary>
    public int[] MouseOffset = [];

    /// <summary>The shape of the hole, as a number that the material of the mask knows.</summary>
    public int Gtype;

    /// <summary>The paths of other objects that the text mentions. The mask doesn't darken them, either.</summary>
    public string[] Lit = [];

    /// <summary>The height at which the text is shown, unless it would cover the target or the objects in <see cref="Lit"/> there.</summary>
    public int DesPartHeight;

    /// <summary>The text that explains the step, as the key of a localised text; empty for none.</summary>
    public string deskey = "";

    /// <summary>An additional hint, as the key of a localised text; empty for none.</summary>
    public string tipkey = "";

    /// <summary>The seconds before the step begins; only for steps with a target.</summary>
    public float waitTime;

    /// <summary>Whether there is a button that ends the whole guide.</summary>
    public bool isCanSkip;

    /// <summary>The full class name of the window that must be on top before a step with a target begins; empty for any.</summary>
    public string NeedTopUIName = "";

    /// <summary>The path of the target in the scene. If it is empty, a tap anywhere leads to the next step.</summary>
    public string mousePath = "";
}
