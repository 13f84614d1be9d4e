namespace Ferrox;

/// <summary>One row of a configuration table, or a record that stands alone; its public fields are the columns.</summary>
public abstract class BaseConfig
{
    /// <summary>The key of the row; every class whose rows are read into a table answers.</summary>
    public virtual object UniqueID => throw new NotImplementedException($"{GetType().Name} has no key.");

    /// <summary>An array as a row of its own, so that a field can hold a list of arrays.</summary>
    public sealed class ListArrayInt
    {
        public int[] datas = [];
    }

    /// <inheritdoc cref="ListArrayInt"/>
    public sealed class ListArrayString
    {
        public string[] datas = [];
    }
}
