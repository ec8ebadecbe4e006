using Qel.Tables;
using Qel.Shared;

/// <summary>The word filters for what players write: one for chat, one for names.</summary>
public class SlangManager : QelSingleton<SlangManager>
{
    public const string SLANG_TABLE_NAME = "StringProhibition";
    public const string SLANG_CHAT_POSTFIX = "CHAT";
    public const string SLANG_NICK_POSTFIX = "NICK";

    private static readonly string[] regions =
        ["KR", "EN", "CH", "TW", "JP", "DE", "FR", "SP", "PR", "TH", "RU", "TR", "IT", "VN", "IDN"];

    private Slang? chatSlang_;
    private Slang? nameSlang_;

    public static Slang? ChatSlang => instance == null ? null : instance.chatSlang_;
    public static Slang? NameSlang => instance == null ? null : instance.nameSlang_;

    /// <summary>Starts with empty filters.</summary>
    public void Init()
    {
        chatSlang_ = new Slang();
        nameSlang_ = new Slang();
    }

    /// <summary>Adds the words of every region: what is forbidden in one is forbidden everywhere.</summary>
    public void Load()
    {
        foreach (string region in regions)
        {
            Read(region, SLANG_CHAT_POSTFIX, chatSlang_);
            Read(region, SLANG_NICK_POSTFIX, nameSlang_);
        }
    }

    private static void Read(string region, string kind, Slang? into)
    {
        string path = DataHost.DocumentsFolder() + $"{SLANG_TABLE_NAME}_{region}_{kind}.csv";
        if (into is null || !File.Exists(path)) return;
        foreach (string line in File.ReadLines(path))
            // An empty cell in quotes comes with them.
            if (QelCSVReader.SplitCsvLine(line) is [not "\"\"" and var word, ..]) into.AddSlang(word.Replace("\"\"", "\""));
    }
}
