namespace Pavik.Engine;

/// <summary>How a field of some type is written in a template and copied by a clone.</summary>
public enum TemplateValueKind
{
    /// <summary>Not for templates: a clone starts with the class's own first value.</summary>
    None,

    /// <summary>A number, text, enumeration or structure without references.</summary>
    Plain,

    /// <summary>A scene object or component; redirected when it stands in the cloned tree.</summary>
    Reference,

    /// <summary>Shared between all clones.</summary>
    Asset,

    Record,

    List,

    Array,
}
