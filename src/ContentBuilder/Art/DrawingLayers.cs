using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Pavik.ContentBuilder;

/// <summary>
/// Splits a drawing into layers, so that the game can move or hide them.
/// Its lights ("lamps", "engines") and the additions of a ship's later forms (such as "hull2") become separate layers.
/// </summary>
internal static partial class DrawingLayers
{
    private const string LayerAttributeName = "data-layer";
    private const string MovesAttributeName = "data-moves";

    private static readonly char[] Digits = [.. "0123456789"];

    public static bool IsLightLayer(string name) => LightLayerRegex().IsMatch(name);

    /// <summary>
    /// Returns a copy of the drawing for each layer, the rearmost first. A layer has the name of its first group.
    /// In a drawing with data-moves="true", each group is a layer.
    /// </summary>
    public static IReadOnlyList<(string Name, XElement Root)> Split(XElement root)
    {
        var moves = root.Attribute(MovesAttributeName)?.Value == "true";
        var names = new List<string>();
        var isOpen = false;
        foreach (var group in root.Elements().Where(static element => element.Name.LocalName != "defs").SelectMany(GetShipForms))
        {
            var name = group.Attribute("id")?.Value ?? "";
            var isAlone = moves || SeparateLayerRegex().IsMatch(name);
            if (isAlone || !isOpen)
                names.Add(name);
            isOpen = !isAlone;
            group.SetAttributeValue(LayerAttributeName, names.Count - 1);
        }

        return [.. names.Select((name, layer) => (name, ExtractLayer(root, $"{layer}")))];
    }

    // A group such as "hull" may have one element for each form of a ship: "hull3", "hull2" and "hull1", with the latest form at the back.
    private static IEnumerable<XElement> GetShipForms(XElement group)
    {
        var forms = group.Elements().ToList();
        return forms.Count > 0 && forms.TrueForAll(form => form.Attribute("id")?.Value.TrimEnd(Digits) == group.Attribute("id")?.Value) ? forms : [group];
    }

    private static XElement ExtractLayer(XElement root, string layer)
    {
        var copy = new XElement(root);
        copy.Descendants().Where(element => element.Attribute(LayerAttributeName) is { } mark && mark.Value != layer).Remove();
        return copy;
    }

    [GeneratedRegex("^(lamps|engines)")]
    private static partial Regex LightLayerRegex();

    [GeneratedRegex("^(lamps|engines|.*[2-9]$)")]
    private static partial Regex SeparateLayerRegex();
}
