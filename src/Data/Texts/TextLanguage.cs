/// <summary>A language that the game can speak.</summary>
/// <param name="English">The head of its column in content/ui.</param>
/// <param name="Name">What it calls itself; nothing until its texts are written.</param>
/// <param name="Culture">How it writes numbers and dates.</param>
/// <param name="Subtitle">What stands below the game's logo.</param>
/// <param name="AgeGrade">For whom the game is, on the title.</param>
/// <param name="Guide">Where its page of the guide is.</param>
public sealed record TextLanguage(eLocalize Number, string English, string Name, string Culture, string Subtitle, string AgeGrade, Func<IStringTable> Texts, Func<HelpUrlTable, string> Guide)
{
    public static readonly TextLanguage[] All =
    [
        new(eLocalize.kor, "Korean", "한국어", "ko-KR", "이야기책의 영웅들", "전체이용가", static () => new StringTableKor(), static page => page.Url_kor),
        new(eLocalize.eng, "English", "English", "en-US", "Heroes of the Storybook", "All ages", static () => new StringTableEng(), static page => page.Url_eng),
        new(eLocalize.chi, "Chinese", "", "zh-TW", "故事書的英雄們", "普遍級", static () => new StringTableChi(), static page => page.Url_chi),
        new(eLocalize.jpn, "Japanese", "", "ja-JP", "絵本の英雄たち", "全年齢", static () => new StringTableJpn(), static page => page.Url_kor),
    ];

    public static readonly TextLanguage[] Written = [.. All.Where(static language => language.Name.Length > 0)];

    /// <summary>English for those that have no texts.</summary>
    public static TextLanguage Of(eLocalize number) => Array.Find(All, language => language.Number == number) ?? Of(eLocalize.eng);

    public static bool Has(eLocalize number) => Array.Exists(All, language => language.Number == number);

    /// <summary>The end of its files' names.</summary>
    public string Suffix => Number.ToString().ToUpperInvariant();
}

[Texts("KOR")] public sealed partial class StringTableKor;
[Texts("ENG")] public sealed partial class StringTableEng;
[Texts("CHI")] public sealed partial class StringTableChi;
[Texts("JPN")] public sealed partial class StringTableJpn;
