namespace Proj_pavik;

/// <summary>A step of a guide: a place of the screen that is pointed at, and words about it.</summary>
public sealed class GuideConfig : ConfigRow
{
    /// <summary>0 or less ends the guide.</summary>
    public int nextID;

    /// <summary>Width and height of the hole in the dark mask; without a height it is 0. A width of 0 makes the hole as large as the target.</summary>
    public int[] MouseSize = [];

    /// <summary>Moves the hole and the pointer away from their target, by x and y.</summary>
    public int[] MouseOffset = [];

    /// <summary>The shape of the hole, as the mask's material numbers them.</summary>
    public int Gtype;

    /// <summary>The paths of what the words speak of beside the target: it stays in the light.</summary>
    public string[] Lit = [];

    /// <summary>The height at which the words stand, unless they would cover the target or what they speak of.</summary>
    public int DesPartHeight;

    /// <summary>A text's key; empty for none.</summary>
    public string deskey = "";

    /// <summary>A text's key; empty for none.</summary>
    public string tipkey = "";

    /// <summary>Seconds before a step with a target begins.</summary>
    public float waitTime;

    /// <summary>A button ends the whole guide.</summary>
    public bool isCanSkip;

    /// <summary>The full class name of the window that must be on top before a step with a target begins; empty for any.</summary>
    public string NeedTopUIName = "";

    /// <summary>The path of the target in the scene; without one a tap anywhere goes on.</summary>
    public string mousePath = "";
}
