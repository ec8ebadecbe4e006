using Art.Sounds;
using BundleSystem;
using Host;

namespace Packs;

/// <summary>Says what goes into the packs: from the files of the content folder, and from the names that tables and classes know.</summary>
internal sealed class PackContents(string content)
{
    // Screens ask for icons by these folders; any other one is drawn as well, but lies in no pack.
    private static readonly string[] iconFolders =
    [
        "herolist_small", "herolist", "item", "item_pictogram", "contents", "skill", "hero", "userimage", "guildemblem", "chapter", "tutorial", "event", "pvp", "infinity",
    ];

    private readonly Dictionary<string, PackPlan> packs = [];

    public IReadOnlyCollection<PackPlan> Collect()
    {
        AddWindows();
        AddUnits();
        AddEffects();
        AddIcons();
        AddSounds();
        AddObjects();
        AddScenes();
        AddTexts("shaders", "shaders", AssetTypes.Shader);
        Pack("dependenceassets").Add("effects.txt", AssetTypes.Text, File.ReadAllBytes(Path.Combine(content, "effects.txt")));
        return packs.Values;
    }

    private PackPlan Pack(string folder)
    {
        if (!packs.TryGetValue(folder, out var pack)) packs[folder] = pack = new(folder);
        return pack;
    }

    private PackPlan Add(string path, string ending, AssetTypes type, string text)
    {
        int slash = path.LastIndexOf('/');
        var pack = Pack(path[..slash]);
        pack.Add(path[(slash + 1)..] + ending, type, text);
        return pack;
    }

    private void AddWindows()
    {
        Templates.AddFrom(typeof(GameStart).Assembly);
        // Capitals mark those that the program needs before any patch.
        foreach (string path in Templates.Paths)
            if (char.IsLower(path[0])) Add(path, ".window", AssetTypes.ObjectTemplate, path).Needs.Add("dependenceassets");
        Pack("uis/kor/common").Needs.Add("dependenceassets");
    }

    private void AddUnits()
    {
        // Some have no skin of their own and stand only for a picture.
        var others = Directory.EnumerateFiles(Path.Combine(content, "units"), "*.unit").Select(Path.GetFileNameWithoutExtension).OfType<string>();
        string[] names = [.. Named("UnitSkinTable", nameof(UnitSkinTable.Model)).Union(others.Order(StringComparer.Ordinal))];
        var templates = new UnitTemplates(content);
        var texts = names.AsParallel().AsOrdered().Select(name => templates.Of(name).ToText()).ToArray();
        for (int i = 0; i < names.Length; i++)
        {
            var pack = Add(ResourcesManager.GetCharacterResourcePath(names[i]), ".object", AssetTypes.ObjectTemplate, texts[i]);
            pack.Needs.Add("shaders");
            pack.Group = eBundleGroup.StepTwo;
            Add(ResourcesManager.GetAnimatorControllerPath(names[i], false), ".moves", AssetTypes.AnimatorController, "");
            Add(ResourcesManager.GetAnimatorControllerPath(names[i], true), ".moves", AssetTypes.AnimatorController, "");
        }
    }

    private void AddEffects()
    {
        foreach (string path in Paths("EffectTable"))
            Add(GlobalVariable.effectPath_ + path, ".object", AssetTypes.ObjectTemplate, ObjectTexts.Effect(path)).Needs.Add("shaders");
        foreach (string path in Paths("ProjectileTable"))
            Add(GlobalVariable.projectilePath_ + path, ".object", AssetTypes.ObjectTemplate, ObjectTexts.Projectile(path)).Group = eBundleGroup.StepTwo;
        foreach (string battle in (string[])["battle", "cc", "etc", "effect", "worldmap"]) Pack("glint/" + battle).Group = eBundleGroup.StepTwo;
        // The editions' effects come with the folder that holds them.
        Pack("glint/ui").Needs.Add("glint/ui/kor");
    }

    private IEnumerable<string> Paths(string table)
    {
        var records = new EffectTable();
        records.Load(Path.Combine(content, "effects", table + ".csv"));
        return records.records.Values.Select(static r => r.path);
    }

    private void AddIcons()
    {
        foreach (string folder in iconFolders)
        {
            Add("spriteatlas/icons/kor/icon_" + folder, ".icons", AssetTypes.Object, folder);
            Add(Qel.Icon.GetBundlePrefabPath(folder), ".object", AssetTypes.ObjectTemplate, ObjectTexts.IconSet(folder));
        }
    }

    private void AddSounds()
    {
        foreach (string name in SoundEffects.Names)
        {
            Add(GlobalVariable.uiSoundPath_ + name, ".sound", AssetTypes.Audio, "ui/" + name);
            Add(GlobalVariable.effectSoundPath_ + name, ".sound", AssetTypes.Audio, "effect/" + name);
        }
        foreach (string name in Music.Names.Union(Named("DungeonTable", nameof(DungeonTable.DungeonBgm)))) Add(GlobalVariable.bgmSoundPath_ + name, ".sound", AssetTypes.Audio, "bgm/" + name);
        // The last group comes while the opening plays, so nothing in it may be waited for.
        Pack(GlobalVariable.bgmSoundPath_.TrimEnd('/')).Group = eBundleGroup.StepThree;
    }

    /// <summary>The different names in a column of a design table.</summary>
    private IEnumerable<string> Named(string table, string column)
    {
        string[][] rows = [.. File.ReadLines(Path.Combine(content, "tables", table + ".csv")).Select(static line => line.Split(','))];
        int place = Array.IndexOf(rows[0], column);
        return rows.Skip(1).Select(row => row[place]).Distinct();
    }

    private void AddObjects()
    {
        string root = Path.Combine(content, "objects");
        foreach (string file in Directory.EnumerateFiles(root, "*.object", SearchOption.AllDirectories))
            Add(Path.ChangeExtension(Path.GetRelativePath(root, file), null).Replace('\\', '/'), ".object", AssetTypes.ObjectTemplate, File.ReadAllText(file));
    }

    private void AddScenes() => AddTexts("scenes", "scenes", AssetTypes.Scene);

    private void AddTexts(string folder, string pack, AssetTypes type)
    {
        foreach (string file in Directory.EnumerateFiles(Path.Combine(content, folder)))
            Pack(pack).Add(Path.GetFileName(file), type, File.ReadAllBytes(file));
    }
}
