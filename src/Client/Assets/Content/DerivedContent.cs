using BattleSystem.Component;
using Host;
using Pool;

/// <summary>
/// Stands in for content that no pack holds: what there is to see or to hear follows from the names anyway. It is
/// asked last, and says once what it had to make up.
/// </summary>
internal sealed class DerivedContent : IAssetSource
{
    private const string BuiltInEffects = "Rendering/Effect/", Atlases = "spriteatlas/icons/", Pictures = "hero_images/";
    private const string Characters = "character/";

    private readonly Dictionary<string, object?> made = [];

    public object? Load(string path, Type kind)
    {
        // Whose face it is may change with the tables, so it isn't kept.
        if (After(path, Pictures) is { } picture) return kind.IsAssignableFrom(typeof(Texture)) ? PictureOf(picture.Split('/')) : null;
        if (!made.TryGetValue(path, out object? found) || !Liveness.Alive(found)) made[path] = found = Make(path);
        return kind.IsInstanceOfType(found) ? found : null;
    }

    private static Texture PictureOf(string[] path) => path switch
    {
        [not Qel.Consts.HeroConst.HeroDefaultIcon and var unit, var use] => Picture(use switch
        {
            "dialogue" => PictureKinds.HalfFigure.Of(IconAtlases.ModelOf(unit)),
            "angry" or "damage" or "happy" or "sad" or "surprise" => PictureKinds.Speaker.Of(use, IconAtlases.ModelOf(unit)),
            "activeskill" => PictureKinds.SkillStrip.Of(IconAtlases.ModelOf(unit)),
            "card" => PictureKinds.HeroCard.Of(IconAtlases.ModelOf(unit)),
            _ => IconAtlases.Face(unit),
        }),
        _ => Picture(IconAtlases.Face(path[0])),
    };

    private static Texture Picture(Sprite sprite) => new(sprite.Name, (int)sprite.Size.X, (int)sprite.Size.Y);

    private static object? Make(string path)
    {
        string name = PoolHelper.GetPrefabName(path);
        if (Embedded(path) is { } text) return ObjectText.Template(text, path);
        if (After(path, LevelPatterns.Folder) is { } level)
            return LevelPatterns.TextOf(level) is { } marks ? ObjectText.Template(marks, path) : null;
        if (After(path, GlobalVariable.effectPath_) is { } effect) return Template(path, ObjectTexts.Effect(effect));
        if (After(path, BuiltInEffects) is { } builtIn) return ObjectText.Template(ObjectTexts.Effect(builtIn), path);
        if (After(path, GlobalVariable.projectilePath_) is not null) return Template(path, ObjectTexts.Projectile(path));
        if (path.StartsWith(Atlases, StringComparison.Ordinal) && After(name, "icon_") is { } folder) return IconAtlases.Make(folder);
        if (path.StartsWith("icons/", StringComparison.Ordinal)) return ObjectText.Template(ObjectTexts.IconSet(name), path);
        if (After(path, "banner/") is not null) return new Texture("icons/banner/" + name, 72, 72);
        if (path.StartsWith("sound/", StringComparison.Ordinal))
            return Sounds.Source is null ? new SoundClip(path, 1) : Sounds.Source(path);
        if (!path.StartsWith(Characters, StringComparison.Ordinal)) return null;
        return name.EndsWith("_animator", StringComparison.Ordinal) || name.EndsWith("_lobby", StringComparison.Ordinal)
            ? new AnimatorController(name)
            : Template(path, (UnitTemplate.Plain(name) with { Model = "unit/" + PersonOf(name) }).ToText());
    }

    /// <summary>Whose body it is, where a file in content/units says "like NAME".</summary>
    private static string PersonOf(string unit)
    {
        const string Like = "like ";
        if (typeof(DerivedContent).Assembly.GetManifestResourceStream("units/" + unit) is not { } stream) return unit;
        using var text = new StreamReader(stream);
        string? line = text.ReadToEnd().Split('\n').FirstOrDefault(static line => line.StartsWith(Like, StringComparison.Ordinal));
        return line == null ? unit : line[Like.Length..].Trim();
    }

    /// <summary>The few templates that are part of the program: content/builtin.</summary>
    private static string? Embedded(string path)
    {
        if (typeof(DerivedContent).Assembly.GetManifestResourceStream(path + ".object") is not { } stream) return null;
        using var text = new StreamReader(stream);
        return text.ReadToEnd();
    }

    private static SceneObject Template(string path, string text)
    {
        QelDebug.Log($"No pack holds '{path}'; its name says what it looks like.");
        return ObjectText.Template(text, path);
    }

    private static string? After(string path, string start) =>
        path.StartsWith(start, StringComparison.Ordinal) ? path[start.Length..] : null;
}
