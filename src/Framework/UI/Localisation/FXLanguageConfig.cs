namespace Ferrox;

/// <summary>A row of the table with the framework's own texts. The fields have the names of the table's columns.</summary>
public sealed class FXLanguageConfig : BaseConfig
{
    public string id = "";
    public string ZH_CN = "";
    public string ZH_TW = "";
    public string EN = "";
    public string JA = "";
    public string KO = "";
    public string RU = "";
    public string SP = "";
    public string Fr = "";
    public string Po = "";
    public string Ge = "";
    public string It = "";
    public string Ma = "";
    public string In = "";
    public string Th = "";
    public string Vi = "";
    public string PL = "";
    public string Tr = "";
    public string Sv = "";
    public string Ro = "";
    public string Ni = "";

    public override object UniqueID => id;

    /// <summary>The text in a language. Languages that this table does not support get the English text, even if they have a column.</summary>
    public string this[ELangType language] => language switch
    {
        ELangType.ZH_CN => ZH_CN,
        ELangType.ZH_TW => ZH_TW,
        ELangType.JA => JA,
        ELangType.KO => KO,
        ELangType.RU => RU,
        ELangType.SP => SP,
        ELangType.Fr => Fr,
        ELangType.Po => Po,
        ELangType.Ge => Ge,
        ELangType.It => It,
        ELangType.Ma => Ma,
        ELangType.Vi => Vi,
        ELangType.In => In,
        ELangType.PL => PL,
        ELangType.Tr => Tr,
        _ => EN,
    };
}
