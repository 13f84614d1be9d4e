namespace Ferrox;

/// <summary>The base class for rows of configuration tables, and for single records. The public fields are the columns.</summary>
public abstract class BaseConfig
{
    /// <summary>The key of the row. Every class whose rows are read into a dictionary has to override this.</summary>
    public virtual object UniqueID => throw new NotImplementedException($"{GetType().Name} has no key, so its rows cannot be read into a table.");

    /// <summary>Wraps an array in an object, so that a field can be a list of arrays.</summary>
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
