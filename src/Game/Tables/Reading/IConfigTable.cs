namespace Proj_pavik;

/// <summary>A configuration table that <see cref="L_ConfigManager"/> can load together with all others.</summary>
public interface IConfigTable
{
    /// <summary>Loads the table and calls back when it is loaded; at once if it already is.</summary>
    void InitDictionary(Action? onDone);
}
