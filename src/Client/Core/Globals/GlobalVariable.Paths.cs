using DesignConfig;
using Host;

public static partial class GlobalVariable
{
    public const string filePrefix_ = "file://";
    public const string BundleExtension_ = ".ab";
    public const string xmlExtension_ = ".xml";
    public const string sqlExtension_ = ".bytes";
    public const string csvExtension_ = ".csv";
    public const string binaryExtension_ = ".bin";
    public const string assetBundleDataPath_ = "Assetbundles/Android/";

    // Folders in the asset packs
    public const string effectPath_ = "glint/";
    public const string bgmSoundPath_ = "sound/bgm/";
    public const string uiSoundPath_ = "sound/ui/";
    public const string effectSoundPath_ = "sound/effect/";
    public const string projectilePath_ = "projectile/";
    public const string tablePath = "database/";

    public const string Charge_Path = "Skill/SkillAction_Charge";
    public const string BoisterousDance_Path = "Skill/SkillAction_BoisterousDance";
    public const string Summons_Path = "Skill/SkillAction_Summons";
    public const string GroundSkillObject_Path = "skill/groundskillobject";
    public const string SHOP_INSPECT_PATH = "uis/kor/lobby/shop_inspect";

    /// <summary>The folder of the asset packs, once <see cref="PrecachingDocumentsPath"/> has looked it up.</summary>
    public static string precachingDocumentsFilePath { get; private set; } = "";

    public static string optionPath_ => Folders.Persistent + "/game_option.zor";

    /// <summary>The folder beside the player's own files, with "/" at the end; or the one below it that holds the asset packs.</summary>
    public static string PathForDocumentsFile(bool isConcatBundlePath = true)
    {
        string files = Folders.Persistent.Replace('\\', '/').TrimEnd('/');
        return files[..(files.LastIndexOf('/') + 1)] + (isConcatBundlePath ? assetBundleDataPath_ : "");
    }

    public static void PrecachingDocumentsPath() => precachingDocumentsFilePath = PathForDocumentsFile();

    // Where tools put packs, beside the program's own folder.
    public static string localBundlePath_ => ToolFolder("PatcherRelease");

    /// <summary>The music of the login scene.</summary>
    public static string bgmTitle_ => GlobalDataConfig.Config.resourceLocalizeType_ switch
    {
        eResourceLocalizeType.kor or eResourceLocalizeType.jpn => "sound/bgm/bgm_login",
        var edition => "sound/bgm/bgm_login_" + edition,
    };

    private static string ToolFolder(string name) => Path.Combine(Path.GetDirectoryName(Folders.Content)!, name).Replace('\\', '/');
}
