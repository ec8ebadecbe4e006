using System.Text;

/// <summary>Small operations that all parts of the game share.</summary>
public static partial class Utill
{
    private const string startFormat_ = "<color=#{0}>";
    private const string endFormat_ = "{0}</color>";

    private static readonly StringBuilder sb = new();

    public static readonly char[] Separator = [',', ';'];

    public static string StartFormat => startFormat_;
    public static string EndFormat => endFormat_;

    /// <summary>One builder for texts that are put together at once; empty it before use.</summary>
    public static StringBuilder StringBuilder => sb;
}
