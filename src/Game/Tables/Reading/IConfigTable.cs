namespace Proj_pavik;

/// <summary>A configuration table as the loading queue sees it.</summary>
public interface IConfigTable
{
    /// <summary>The callback comes when the table can be asked; at once if it can already.</summary>
    void InitDictionary(Action? onDone);
}
