using System.Globalization;

public static partial class Utill
{
    /// <summary>Whether a name may be used. The player is told what is wrong with it.</summary>
    public static bool CheckInputString(string input, int minLength, int maxLength)
    {
        foreach (char ch in input)
        {
            if (MayStandInName(ch)) continue;
            Dialog.Note(904);
            return false;
        }
        if (input.Length >= minLength && input.Length <= maxLength) return true;
        Dialog.Note(903);
        return false;
    }

    /// <summary>Marks in Japanese words that don't count as letters.</summary>
    public static bool IsJapaneseOtherChar(char ch) =>
        ch is '\u3005' or (>= '\u3031' and <= '\u3035') or '\u30FC' or '\uFF70' or '\uFF92' or '\uFF9F';

    /// <summary>A single Korean letter that stands for no syllable.</summary>
    public static bool IsKoreanJaMo(char ch) => ch is >= '\u3131' and <= '\u318E';

    public static bool IsNumeric(char ch) => char.IsAsciiDigit(ch);

    private static bool MayStandInName(char ch) =>
        !IsKoreanJaMo(ch)
        && (
            IsJapaneseOtherChar(ch)
            || char.GetUnicodeCategory(ch)
                is UnicodeCategory.UppercaseLetter
                    or UnicodeCategory.LowercaseLetter
                    or UnicodeCategory.OtherLetter
                    or UnicodeCategory.DecimalDigitNumber
        );
}
