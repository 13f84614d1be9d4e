/*
 * Turns the attributes and child elements of an XML element into planned fields, which are filled
 * into objects later. ReadFields finds the member for each name; attribute values go to
 * TryParseValue, and child elements go through ReadChild and TryReadElement, which calls
 * ReadFields again for nested records. A wrong name or value is reported and left out, and reading
 * goes on, so one pass can report several problems. Asset references gather in AssetReferences
 * along the way.
 */
using System.Xml;
using System.Xml.Linq;

namespace Pavik.Engine;

/// <summary>Reads the fields of components, records and data assets: attributes for what fits into one, child elements for the rest.</summary>
internal sealed class FieldReader(string file, Action<ContentProblem> report)
{
    private const string TemplatePrefix = "template:";

    /// <summary>Every asset that the file names.</summary>
    public List<AssetReference> AssetReferences { get; } = [];

    /// <summary>
    /// Gives 0 if the document was loaded without line information.
    /// </summary>
    public static int GetLineNumber(XObject at) => ((IXmlLineInfo)at).LineNumber;

    /// <summary>
    /// Accepts only attributes and elements. A problem with the attribute size of an element Image
    /// starts with "Image.size:".
    /// </summary>
    public void Report(XObject at, string problem)
    {
        var place = at is XAttribute attribute ? $"{attribute.Parent!.Name}.{attribute.Name}" : $"{((XElement)at).Name}";
        report(new ContentProblem(file, GetLineNumber(at), $"{place}: {problem}"));
    }

    /// <param name="except">Attributes that are not fields and are skipped.</param>
    public List<PlannedField> ReadFields(XElement element, Type type, params ReadOnlySpan<string> except)
    {
        var fields = new List<PlannedField>();
        // The exceptions are tested first, because FindMember would report them as unknown fields.
        foreach (var attribute in element.Attributes())
            if (!except.Contains(attribute.Name.LocalName)
                && FindMember(type, attribute.Name.LocalName, attribute) is { } member
                && TryParseValue(member.Type, attribute.Value, attribute, out var value))
                fields.Add(new PlannedField(member, value));
        // Children come after attributes, and FillFields assigns in this order, so for a single
        // value a child element wins over an attribute of the same name.
        foreach (var child in element.Elements())
            if (FindMember(type, child.Name.LocalName, child) is { } member)
                ReadChild(child, member, fields);
        return fields;
    }

    /// <summary>
    /// Returns false only after a problem has been reported. True with a null value is a valid
    /// result: the field is then set to null.
    /// </summary>
    public bool TryParseValue(Type type, string text, XObject at, out object? value)
    {
        value = null;
        var kind = TemplateMembers.GetValueKind(type);
        // Types that read their own text are tested before the kinds, since the case for records
        // below would refuse them.
        if (PlannedTextRecord.SupportsType(type))
            return TryParseRecordText(type, text, at, out value);
        switch (kind)
        {
            // An empty text clears a reference or asset.
            case TemplateValueKind.Reference or TemplateValueKind.Asset when text.Length == 0:
                return true;
            case TemplateValueKind.Reference when !text.StartsWith(TemplatePrefix):
                value = new PlannedReference(type, text, GetLineNumber(at));
                return true;
            case TemplateValueKind.Reference or TemplateValueKind.Asset:
                // The text of an asset is its path as it stands; a reference to a template loses
                // its prefix first, so "template:ui/button" gives "ui/button".
                value = new PlannedAsset(AddAssetReference(type, kind == TemplateValueKind.Asset ? text : text[TemplatePrefix.Length..], at));
                return true;
            case TemplateValueKind.List or TemplateValueKind.Array:
                value = ParseList(type, text, at);
                return true;
            case TemplateValueKind.Record:
                Report(at, "needs a child element with its fields");
                return false;
        }

        value = PlainValueParser.Parse(type, text, out var expected);
        if (value is null)
            Report(at, $"'{text}' is not {expected}");
        return value is not null;
    }

    /// <summary>
    /// The same path named twice gives two entries, each with its own line number.
    /// </summary>
    public AssetReference AddAssetReference(Type type, string path, XObject at)
    {
        var reference = new AssetReference(type, path, GetLineNumber(at));
        AssetReferences.Add(reference);
        return reference;
    }

    /// <summary>
    /// Names must match exactly, including upper and lower case.
    /// </summary>
    private TemplateMember? FindMember(Type type, string name, XObject at)
    {
        var members = TemplateMembers.Of(type);
        foreach (var member in members)
            if (member.Name == name)
                return member;
        Report(at, members.Count == 0
            ? $"{type.Name} has no fields"
            : $"{type.Name} has no field '{name}'; it has {string.Join(", ", members.Select(member => member.Name))}");
        return null;
    }

    // A list is written as several child elements, one for each entry; all of them have the name of the field.
    private void ReadChild(XElement child, TemplateMember member, List<PlannedField> fields)
    {
        if (member.Kind is not (TemplateValueKind.List or TemplateValueKind.Array))
        {
            if (TryReadElement(member.Type, child, out var value))
                fields.Add(new PlannedField(member, value));
            return;
        }

        // Without an earlier entry, Find returns a default PlannedField whose Value is null, and a
        // new list is begun. If an attribute has already given a list, child elements add to it:
        // "1;2" and a child with 3 make three entries.
        var list = fields.Find(field => field.Member == member).Value as PlannedList;
        if (list is null)
            fields.Add(new PlannedField(member, list = new PlannedList(member.Type)));
        if (TryReadElement(list.EntryType, child, out var entry))
            list.Entries.Add(entry);
    }

    private bool TryReadElement(Type type, XElement element, out object? value)
    {
        var kind = TemplateMembers.GetValueKind(type);
        var hasFields = element.HasAttributes || element.HasElements;
        // An empty element is read as an empty text, except for a record, where it means a record
        // with no fields set. Once an element has attributes or children, its own text is not
        // read.
        if (!hasFields && (element.Value.Length > 0 || kind != TemplateValueKind.Record))
            return TryParseValue(type, element.Value, element, out value);
        value = null;
        if (type.IsAbstract || !(kind is TemplateValueKind.Record or TemplateValueKind.Asset || type is { IsValueType: true, IsPrimitive: false }))
        {
            Report(element, $"a {type.Name} has no fields of its own; write it as a text");
            return false;
        }

        value = new PlannedRecord(type, GetLineNumber(element), ReadFields(element, type));
        return true;
    }

    private bool TryParseRecordText(Type type, string text, XObject at, out object? value)
    {
        var planned = new PlannedTextRecord(type, text);
        value = planned;
        try
        {
            // The result is dropped: this call only finds mistakes while the line is known, and
            // TryCreate parses the text again for each object.
            planned.Parse();
            return true;
        }
        catch (Exception failure)
        {
            Report(at, failure.Message.TrimEnd('.'));
            return false;
        }
    }

    private PlannedList ParseList(Type type, string text, XObject at)
    {
        var list = new PlannedList(type);
        // Semicolons part the entries because commas belong to values: "1,2;3,4" holds two
        // vectors. Empty parts are skipped, and an entry that fails is reported and left out, so
        // later ones move up. An empty text gives an empty list, not null.
        foreach (var part in text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            if (TryParseValue(list.EntryType, part, at, out var entry))
                list.Entries.Add(entry);
        return list;
    }
}
