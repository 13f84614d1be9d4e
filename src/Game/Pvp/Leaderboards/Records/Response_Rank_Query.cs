namespace Proj_pavik;

/// <summary>The answer to a <see cref="Request_Rank_Query"/>: the best players.</summary>
public sealed class Response_Rank_Query
{
    public string msg = "";
    public int code;
    public Response_Rank_Query_Data? data;
}
