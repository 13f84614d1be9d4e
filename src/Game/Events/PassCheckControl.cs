namespace Proj_pavik;

/// <summary>The medal pass.</summary>
public sealed class PassCheckControl : RichControlBase<PassCheckControl>
{
    public void AddExp(int amount) { }
}
