/*
 * Turns the XML of a template or scene into a tree of ObjectPlan, from which TemplateMaker later
 * makes the objects. ReadTemplate and ReadScene check the outermost element and pass objects to
 * ReadObject, which calls itself for nested objects and ReadComponent for other child elements.
 * Problems go to the FieldReader and reading continues where it can, so one pass can report
 * several of them.
 */
using System.Xml.Linq;

namespace Pavik.Engine;

/// <summary>Reads templates and scenes from XML into plans, without touching the running game: any thread may do it.</summary>
internal sealed class TemplateReader(FieldReader fields)
{
    private const string ObjectElementName = "Object";
    private const string UseElementName = "Use";
    private const string SceneElementName = "Scene";
    private const string TemplateAttributeName = "Template";

    private static readonly string[] ObjectAttributeNames =
    [
        "Name", "Tag", "Layer", "Active", "Outlet", "OwnOutlets", "Id", "Rect", "Position", "Rotation", "Scale",
    ];

    public ObjectPlan? ReadTemplate(XElement root)
    {
        if (root.Name.LocalName is ObjectElementName or UseElementName)
            return ReadObject(root);
        fields.Report(root, $"a template begins with <{ObjectElementName}> or <{UseElementName}>");
        return null;
    }

    /// <summary>
    /// A wrong root name is reported, yet the children are still read. A child that is neither
    /// Object nor Use is reported by ReadTemplate and left out of the list.
    /// </summary>
    public List<ObjectPlan> ReadScene(XElement root)
    {
        var roots = new List<ObjectPlan>();
        if (root.Name.LocalName != SceneElementName)
            fields.Report(root, $"a scene begins with <{SceneElementName}>");
        foreach (var element in root.Elements())
            if (ReadTemplate(element) is { } read)
                roots.Add(read);
        return roots;
    }

    private ObjectPlan ReadObject(XElement element)
    {
        var isUse = element.Name.LocalName == UseElementName;
        var path = element.Attribute(TemplateAttributeName);
        // Without a path the plan is still made, with Template null, so TemplateMaker treats the
        // element like an Object.
        if (isUse && path is null)
            fields.Report(element, $"needs the attribute {TemplateAttributeName}, the path of the template to use");
        // Attributes that are absent stay null, which TemplateMaker takes as "keep what the object
        // has": a Use without Name keeps the name its template brought. HasOwnOutlets is the
        // exception and becomes false.
        var plan = new ObjectPlan
        {
            LineNumber = FieldReader.GetLineNumber(element),
            Template = isUse && path is not null ? fields.AddAssetReference(typeof(SceneObject), path.Value, path) : null,
            Name = ReadAttribute<string>(element, "Name"),
            Tag = ReadAttribute<string>(element, "Tag"),
            Layer = ReadLayer(element),
            IsActive = ReadAttribute<bool?>(element, "Active"),
            OutletName = ReadAttribute<string>(element, "Outlet"),
            HasOwnOutlets = ReadAttribute<bool>(element, "OwnOutlets"),
            Id = ReadAttribute<string>(element, "Id"),
            Rect = ReadRect(element),
            Position = ReadAttribute<Vector3?>(element, "Position"),
            Rotation = ReadAttribute<Quaternion?>(element, "Rotation"),
            Scale = ReadScale(element),
        };
        // Template is accepted only on a Use; on an Object it is reported like any unknown
        // attribute.
        foreach (var attribute in element.Attributes())
            if (!ObjectAttributeNames.Contains(attribute.Name.LocalName) && !(isUse && attribute == path))
                fields.Report(attribute, $"an object has only {string.Join(", ", ObjectAttributeNames)}");
        // Indentation between elements is also text in XML, so blank text is passed over. Only the
        // first stray text of an element is reported.
        if (element.Nodes().OfType<XText>().FirstOrDefault(text => !string.IsNullOrWhiteSpace(text.Value)) is { } stray)
            fields.Report(element, $"the text '{stray.Value.Trim()}' belongs into an attribute");
        foreach (var child in element.Elements())
        {
            // Objects and components go into separate lists, so their order relative to each other
            // is lost; TemplateMaker adds an object's components before it makes the children.
            if (child.Name.LocalName is ObjectElementName or UseElementName)
                plan.Children.Add(ReadObject(child));
            else if (ReadComponent(child) is { } component)
                plan.Components.Add(component);
        }

        return plan;
    }

    private ComponentPlan? ReadComponent(XElement element)
    {
        var type = TemplateClasses.Find(element.Name.LocalName, typeof(Component));
        // An object's transform is set through Rect, Position, Rotation and Scale, so an element
        // that names a transform class is refused like an unknown one.
        if (type is null || typeof(Transform).IsAssignableFrom(type))
        {
            fields.Report(element, "there is no such component, or two classes share the name and it needs its namespace");
            return null;
        }

        ComponentType.Of(type).WarmUp();
        var isEnabled = ReadAttribute<bool?>(element, "Enabled");
        return new ComponentPlan(type, FieldReader.GetLineNumber(element), isEnabled, fields.ReadFields(element, type, "Enabled"));
    }

    /// <summary>
    /// Gives the default of T both for a missing attribute and for a value that cannot be parsed:
    /// null for bool?, but false for bool.
    /// </summary>
    private T? ReadAttribute<T>(XElement element, string name)
        => element.Attribute(name) is { } attribute && fields.TryParseValue(typeof(T), attribute.Value, attribute, out var value) ? (T?)value : default;

    /// <summary>
    /// Null lets TemplateMaker use the parent's layer if the object's own is 0.
    /// </summary>
    private int? ReadLayer(XElement element)
    {
        if (element.Attribute("Layer") is not { } attribute)
            return null;
        if (Layers.TryParse(attribute.Value, out var layer))
            return layer;
        fields.Report(attribute, $"'{attribute.Value}' is neither a number from 0 to 31 nor one of {string.Join(", ", Layers.Names)}");
        return null;
    }

    // A single number is the scale for all three axes.
    private Vector3? ReadScale(XElement element)
    {
        // Scale="2" gives (2, 2, 2); any other count of numbers is left to the general parser.
        if (element.Attribute("Scale") is { } attribute && PlainValueParser.ParseNumbers(attribute.Value) is [var all])
            return new Vector3(all);
        return ReadAttribute<Vector3?>(element, "Scale");
    }

    private RectPlacement? ReadRect(XElement element)
    {
        if (element.Attribute("Rect") is not { } attribute)
            return null;
        try
        {
            return RectPlacement.Parse(attribute.Value);
        }
        catch (FormatException failure)
        {
            fields.Report(attribute, failure.Message);
            // An empty placement instead of null, because TemplateMaker gives a new object a
            // rectangle only if Rect is present, and would otherwise refuse its graphics as well.
            return new RectPlacement();
        }
    }
}
