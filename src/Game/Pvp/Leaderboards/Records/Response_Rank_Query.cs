namespace Proj_pavik;

/// <summary>The best of an endless band.</summary>
public sealed class Response_Rank_Query
{
    public string msg = "";
    public int code;
    public Response_Rank_Query_Data? data;
}
