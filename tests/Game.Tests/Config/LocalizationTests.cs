/*
 * Tests text look-up, language fallback, Korean particles and the mapping of device cultures to
 * languages. The constructor loads two small tables into the store and counts language change
 * messages. Localization.Init is left to the single tests, because one of them checks the state
 * before it; a test that needs other texts replaces the table before calling Init.
 */
using System.Globalization;

namespace Game.Tests;

public sealed class LocalizationTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private int _changes;

    public LocalizationTests()
    {
        TableDatas.LoadCsv("text_settinglanguage", "ID,Language,Abbreviation,Form,Switch\n1,English,EN,en,1\n2,日本語,JA,ja,1");
        // The key gold stands twice and the tests expect the second row's texts. The Japanese pair
        // swaps its placeholders, which gives bと金.
        TableDatas.LoadCsv("text_localization", "ID,TextKey,en,ja\n1,gold,Old,旧\n2,gold,Gold,金\n3,pair,{0} and {1},{1}と{0}");
        MSG_LOCALIZATION_LANGUAGE.Listen(SingletonManager.GameScope, () => _changes++);
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void BeforeItIsStartedKeysComeBackAndTheLanguageStays()
    {
        Localization.SetLanguage(LanguageType.JA);

        Assert.Equal(("gold", LanguageType.EN, 0), (Localization.Format("gold"), Localization.GetLanguageType(), _changes));
    }

    [Theory]
    [InlineData("JA", "bと金")]
    [InlineData("CN", "Gold and b")]
    [InlineData("KR", "Gold and b")]
    public void TextsFollowTheLanguageAndFallBackToEnglish(string language, string expected)
    {
        Localization.Init();

        Localization.SetLanguage(language);

        // FormatKV translates arguments that are keys themselves: gold becomes 金 or Gold, while b
        // stays. CN and KR have no column here, yet the switch still posts its one message.
        Assert.Equal((expected, 1), (Localization.FormatKV("pair", "gold", "b"), _changes));
    }

    [Fact]
    public void ATextWithTooFewArgumentsIsShownAsWrittenAndLogged()
    {
        Localization.Init();

        Assert.Equal("{0} and {1}", Localization.Format(3, "a"));
        Assert.Contains("pair", _host.Logged.Single().Text);
    }

    /// <summary>
    /// 룸보 ends in a vowel and 닙 in a consonant. 놀 ends in ㄹ, which takes 을 but 로, and its closing
    /// tag is skipped. 10 is judged by its Korean reading, and Latin letters keep both forms.
    /// </summary>
    [Theory]
    [InlineData("룸보", "룸보를 룸보가 룸보는 룸보와 룸보로")]
    [InlineData("닙", "닙을 닙이 닙은 닙과 닙으로")]
    [InlineData("<b>놀</b>", "<b>놀</b>을 <b>놀</b>이 <b>놀</b>은 <b>놀</b>과 <b>놀</b>로")]
    [InlineData("10", "10을 10이 10은 10과 10으로")]
    [InlineData("Bo", "Bo을(를) Bo이(가) Bo은(는) Bo와(과) Bo(으)로")]
    public void AKoreanParticleFollowsTheSoundBeforeIt(string name, string expected)
    {
        TableDatas.LoadCsv("text_localization", "ID,TextKey,en,ja\n1,name,{0}을(를) {0}이(가) {0}은(는) {0}와(과) {0}(으)로,");
        Localization.Init();

        Assert.Equal(expected, Localization.Format("name", name));
    }

    /// <summary>
    /// kok-IN guards against matching on the first two letters, since it starts with ko but is not
    /// Korean.
    /// </summary>
    [Theory]
    [InlineData("ko-KR", LanguageType.KR)]
    [InlineData("zh-TW", LanguageType.TC)]
    [InlineData("zh-Hant-HK", LanguageType.TC)]
    [InlineData("kok-IN", LanguageType.EN)]
    [InlineData("zh-CN", LanguageType.EN)]
    public void TheDeviceLanguageIsMapped(string culture, LanguageType expected) =>
        Assert.Equal(expected, LocalizationHelper.Convert2LanguageType(CultureInfo.GetCultureInfo(culture)));
}
