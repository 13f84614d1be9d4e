using System.Xml.Linq;

namespace Pavik.ContentBuilder;

/// <summary>Reads the descriptions of sounds and music (recipes). They are written like the records in a template.</summary>
internal static class RecipeReader
{
    /// <exception cref="ContentException">Names the first mistake.</exception>
    public static T Read<T>(SourceFile file, XElement root) where T : class
    {
        var data = new AssetLoadContext(file.Name, file.Path, new AssetByteReader([]), static _ => null, ThrowContentException);
        var plan = new PlannedRecord(typeof(T), FieldReader.GetLineNumber(root), new FieldReader(file.Path, data.Report).ReadFields(root, typeof(T)));
        plan.TryCreate(new TemplateMaker(data), null, out var recipe);
        return (T)recipe!;

        void ThrowContentException(ContentProblem problem) => throw new ContentException(file, problem.Line, problem.Text);
    }
}
