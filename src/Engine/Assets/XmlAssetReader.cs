/*
 * Turns XML files into prepared assets in two stages. Each Prepare method parses the bytes and
 * reads the elements into a plan, a scene template or a material, while a FieldReader collects the
 * references to other assets. The returned function finishes the work later, where TemplateMaker
 * can load what is referred to. A file that cannot be parsed gives PreparedAsset.Nothing, after
 * Parse has reported the problem.
 */
using System.Xml;
using System.Xml.Linq;

namespace Pavik.Engine;

/// <summary>Prepares the assets that people write as XML: templates, scenes, materials and everything made of plain fields.</summary>
internal static class XmlAssetReader
{
    public static PreparedAsset PrepareTemplate(AssetLoadContext data)
    {
        if (Parse(data) is not { } root)
            return PreparedAsset.Nothing;
        var fields = new FieldReader(data.File, data.Report);
        // The plan must be read before AssetReferences is taken, because reading is what fills it.
        return new TemplateReader(fields).ReadTemplate(root) is { } plan
            ? new PreparedAsset(() => new TemplateMaker(data).CreateTemplate(plan), fields.AssetReferences)
            : PreparedAsset.Nothing;
    }

    public static PreparedAsset PrepareScene(AssetLoadContext data)
    {
        if (Parse(data) is not { } root)
            return PreparedAsset.Nothing;
        var fields = new FieldReader(data.File, data.Report);
        var scene = new SceneTemplate(data, new TemplateReader(fields).ReadScene(root));
        // Returns the same template whenever it is called; the objects are made only when the
        // scene is opened.
        return new PreparedAsset(() => scene, fields.AssetReferences);
    }

    public static PreparedAsset PrepareDataAsset(AssetLoadContext data)
    {
        if (Parse(data) is not { } root)
            return PreparedAsset.Nothing;
        var fields = new FieldReader(data.File, data.Report);
        // The root element's name chooses the class, which is looked up among assets.
        if (TemplateClasses.Find(root.Name.LocalName, typeof(Asset)) is not { } type)
        {
            fields.Report(root, "there is no such class of assets");
            return PreparedAsset.Nothing;
        }

        var plan = new PlannedRecord(type, FieldReader.GetLineNumber(root), fields.ReadFields(root, type));
        return new PreparedAsset(() =>
        {
            // The instance is made here and not during preparation; its name comes from the load
            // context.
            plan.TryCreate(new TemplateMaker(data), null, out var made);
            ((Asset)made!).Name = data.Name;
            return made;
        }, fields.AssetReferences);
    }

    /// <summary>Prepares a material. Its XML attributes except Shader are values for the shader: a colour, up to four numbers or a texture's path.</summary>
    public static PreparedAsset PrepareMaterial(AssetLoadContext data)
    {
        if (Parse(data) is not { } root)
            return PreparedAsset.Nothing;
        var fields = new FieldReader(data.File, data.Report);
        var material = new Material(data.Name, root.Attribute("Shader")?.Value ?? ShaderNames.Plain);
        var textures = new List<(string Name, AssetReference Reference)>();
        foreach (var attribute in root.Attributes())
        {
            var name = attribute.Name.LocalName;
            if (name == "Shader")
                continue;
            // The order of the tests decides: a value that parses as a colour is not tried as
            // numbers, and what is neither, even five numbers, is taken for a texture's path.
            if (Color.TryParse(attribute.Value, out var color))
                material.ShaderValues.SetColor(name, color);
            else if (PlainValueParser.ParseNumbers(attribute.Value) is { Length: <= 4 } numbers)
                material.ShaderValues.SetVector(name, new Vector4([.. numbers, .. new float[4 - numbers.Length]]));
            else
                textures.Add((name, fields.AddAssetReference(typeof(Texture), attribute.Value, attribute)));
        }

        return new PreparedAsset(() =>
        {
            // Textures have to wait until now, while colours and vectors were already set during
            // preparation.
            var maker = new TemplateMaker(data);
            foreach (var (name, reference) in textures)
                material.ShaderValues.SetTexture(name, (Texture?)maker.LoadAssetOrPlaceholder(reference));
            return material;
        }, fields.AssetReferences);
    }

    private static XElement? Parse(AssetLoadContext data)
    {
        try
        {
            // Keeps line numbers on the elements, so that later problems can be reported with
            // their line.
            return XDocument.Load(new MemoryStream(data.Bytes.ReadAll()), LoadOptions.SetLineInfo).Root;
        }
        catch (XmlException failure)
        {
            data.Report(new ContentProblem(data.File, failure.LineNumber, failure.Message));
            return null;
        }
    }
}
