namespace Game.Config;

/// <summary>A language; the member's name is also the text under which the choice is stored.</summary>
public enum LanguageType
{
    EN,
    CN,
    TC,
    JA,
    KO,
    FR,
    DE,
    IN,
    THAI,
    RU,
    IT,
    ES,
    PT,
    AR,
    TR,
    KR,
}
