using Proj_pavik;

namespace UIComponent;

/// <summary>What a <see cref="DynamicList"/> needs to know of the data that it shows.</summary>
public interface IDynamicListProvider
{
    /// <summary>The list that shows the data.</summary>
    DynamicList _dynamicList { get; set; }

    int GetListCount();
}
