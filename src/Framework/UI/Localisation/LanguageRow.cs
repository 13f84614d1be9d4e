/*
 * Holds one table entry in all languages, as a text in LangData and as a list of names in
 * ImageData. The subclass gives the constructor its value for missing languages, which fills the
 * columns first. LangModule then finds a row by its key and picks the column through the indexer.
 * A new language needs a field, a place in the constructor and an arm in the indexer.
 */
namespace Ferrox;

/// <summary>A row of a language table, with a column for each language. The fields have the names of the table's columns.</summary>
public abstract class LanguageRow<T> : BaseConfig
{
    public string id = "";
    public T zh_cn;
    public T zh_tw;
    public T en;
    public T ja;
    public T ko;
    public T ru;
    public T sp;
    public T fr;
    public T po;
    public T ge;
    public T ar;
    public T It;
    public T Ma;
    public T Vi;
    public T In;
    public T Th;
    public T PL;
    public T Tr;
    public T Sv;
    public T Ro;
    public T Nl;
    public T Nb;
    public T Fi;
    public T Hu;
    public T Cs;

    /// <param name="missing">The value for languages that are missing in the table.</param>
    protected LanguageRow(T missing)
    {
        // A column left out of these two chains would stay null, even in LangData, whose missing
        // texts are empty strings.
        zh_cn = zh_tw = en = ja = ko = ru = sp = fr = po = ge = ar = missing;
        It = Ma = Vi = In = Th = PL = Tr = Sv = Ro = Nl = Nb = Fi = Hu = Cs = missing;
    }

    public override object UniqueID => id;

    /// <summary>
    /// LangModule checks Enum.IsDefined before it comes here, so an undefined number gives its
    /// fallback instead of this exception.
    /// </summary>
    public T this[ELangType language] => language switch
    {
        ELangType.ZH_CN => zh_cn,
        ELangType.ZH_TW => zh_tw,
        ELangType.EN => en,
        ELangType.JA => ja,
        ELangType.KO => ko,
        ELangType.RU => ru,
        ELangType.SP => sp,
        ELangType.Fr => fr,
        ELangType.Po => po,
        ELangType.Ge => ge,
        ELangType.AR => ar,
        ELangType.It => It,
        ELangType.Ma => Ma,
        ELangType.Vi => Vi,
        ELangType.In => In,
        ELangType.Th => Th,
        ELangType.PL => PL,
        ELangType.Tr => Tr,
        ELangType.Sv => Sv,
        ELangType.Ro => Ro,
        ELangType.Nl => Nl,
        ELangType.Nb => Nb,
        ELangType.Fi => Fi,
        ELangType.Hu => Hu,
        ELangType.Cs => Cs,
        _ => throw new ArgumentOutOfRangeException(nameof(language), language, "There is no such language."),
    };
}
