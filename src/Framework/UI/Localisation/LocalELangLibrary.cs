/*
 * Gives each language the bit at the position of its ELangType number, so that one value holds a
 * set. LangModule repeats this shift to test a language: EN is number 2, so its flag is 4.
 */
namespace Ferrox;

/// <summary>A set of languages.</summary>
[Flags]
public enum LocalELangLibrary
{
    ZH_CN = 1 << ELangType.ZH_CN,
    ZH_TW = 1 << ELangType.ZH_TW,
    EN = 1 << ELangType.EN,
    JA = 1 << ELangType.JA,
    KO = 1 << ELangType.KO,
    RU = 1 << ELangType.RU,
    SP = 1 << ELangType.SP,
    Fr = 1 << ELangType.Fr,
    Po = 1 << ELangType.Po,
    Ge = 1 << ELangType.Ge,
    AR = 1 << ELangType.AR,
    It = 1 << ELangType.It,
    Ma = 1 << ELangType.Ma,
    Vi = 1 << ELangType.Vi,
    In = 1 << ELangType.In,
    Th = 1 << ELangType.Th,
    PL = 1 << ELangType.PL,
    Tr = 1 << ELangType.Tr,
    Sv = 1 << ELangType.Sv,
    Ro = 1 << ELangType.Ro,
    Nl = 1 << ELangType.Nl,
    Nb = 1 << ELangType.Nb,
    Fi = 1 << ELangType.Fi,
    Hu = 1 << ELangType.Hu,
    Cs = 1 << ELangType.Cs,
}
