namespace Pavik.Engine;

/// <summary>How a field of some type is written in a template and copied by a clone.</summary>
public enum TemplateValueKind
{
    /// <summary>Templates cannot set the field, and clones do not copy it: they start with the default value that the class gives it.</summary>
    None,

    /// <summary>A number, text, enumeration or structure without references.</summary>
    Plain,

    /// <summary>A reference to a scene object or component. If its target is in the cloned tree, the clone refers to the copy of the target.</summary>
    Reference,

    /// <summary>An asset, which all clones share.</summary>
    Asset,

    Record,

    List,

    Array,
}
