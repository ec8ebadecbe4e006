using System.Globalization;
using System.Numerics;
using Art.Clips;
using Art.Units;
using Qel.Shared;
using Row = System.Collections.Generic.Dictionary<string, string>;

namespace Packs;

/// <summary>Makes a character's template: its measures from the body, its movements from the clips, and their events from the skills that use them.</summary>
internal sealed class UnitTemplates(string content)
{
    private const int FramesBetweenHits = 4;
    private const float BodyShare = 0.7f, LeastRadius = 0.75f, GiantSize = 1.5f;

    private static readonly string[] skillColumns =
        ["UltimateSkill", "PasSkill01", "PasSkill02", "PasSkill03", "PasSkill04", "PasSkill05", "ActSkill", "ActSkill2", "RankSkill"];

    private static readonly (string Name, Bone From, Bone To)[] points =
    [
        ("Bip001", Bone.Hips, Bone.Hips), ("Bip001_Spine", Bone.Hips, Bone.Chest), ("Bip001_Spine1", Bone.Chest, Bone.Chest),
        ("Bip001_Neck", Bone.Head, Bone.Head), ("Bip001_Head", Bone.Head, Bone.Hat),
        ("Bip001_R_UpperArm", Bone.ArmR, Bone.ArmR), ("Bip001_R_Hand", Bone.HandR, Bone.HandR), ("Bip001_Prop1", Bone.ItemR, Bone.ItemR),
        ("Bip001_L_UpperArm", Bone.ArmL, Bone.ArmL), ("Bip001_L_Hand", Bone.HandL, Bone.HandL), ("Bip001_Prop2", Bone.ItemL, Bone.ItemL),
        ("Bip001_R_Foot", Bone.FootR, Bone.FootR), ("Bip001_L_Foot", Bone.FootL, Bone.FootL),
    ];

    private readonly Dictionary<string, Row> skins = Read(content, "UnitSkinTable"), units = Read(content, "UnitTable");
    private readonly Dictionary<string, Row> skills = Read(content, "SkillTable"), hits = Read(content, "SkillHitTable");

    /// <summary>
    /// A unit looks as its own file says, or else as the words of its name do. "like NAME" in the file makes it the same person.
    /// </summary>
    public UnitTemplate Of(string name)
    {
        const string Like = "like ";
        string file = Path.Combine(content, "units", name + ".unit");
        if (File.Exists(file) && Array.Find(File.ReadAllLines(file), static line => line.StartsWith(Like, StringComparison.Ordinal)) is { } same)
            return Of(same[Like.Length..]) with { Name = name };
        using var text = File.Exists(file) ? File.OpenText(file) : null;
        var body = UnitModel.Build(text == null ? UnitSpec.From(name) : UnitSpec.Parse(text, name), detail: 0.2f);
        var clips = ClipSet.Named(body.Moves);
        var worn = skins.Values.Where(skin => skin["Model"] == name).ToList();
        float size = body.Spec.Size, scale = worn.Count == 0 ? 1 : float.Parse(worn[0]["Scale"], CultureInfo.InvariantCulture);
        bool isGiant = size * scale >= GiantSize;
        string blow = AttackForms.BlowOf(body.Spec, body.Moves);
        return new(name, text == null ? "unit/" + name : ModelName(body.Spec), body.Moves, body.Height * size, RadiusOf(body) * size * scale,
            [.. from type in Enum.GetValues<eAniPrefix>()
                where clips.Has(type.ToString())
                select new Model_AniInfo(type, clips[type.ToString()].Length, clips[type.ToString()].Loops)],
            [.. UnitTemplate.Strikes.SelectMany(type => ShownCuesOf(type, clips[type.ToString()], body, worn, isGiant || blow.StartsWith(AttackForms.Fist, StringComparison.Ordinal)))],
            [.. points.Select(p => (p.Name, ((body.Skeleton[p.From] + body.Skeleton[p.To]) / 2 + new Vector3(0, body.Hover, 0)) * size))])
        {
            Hover = body.Hover * size,
            Matter = AttackForms.ShotOf(body.Spec),
            Blow = blow,
            Element = body.Spec.Element.ToString().ToLowerInvariant(),
            Crown = body.Crown,
            Aura = isGiant ? StrokeEffects.Named(StrokeEffects.Aura, body.Spec.Element.ToString().ToLowerInvariant()) : null,
        };
    }

    private IEnumerable<ClipCue> ShownCuesOf(eAniPrefix type, Clip clip, UnitModel body, List<Row> worn, bool isHeavy)
    {
        List<ClipCue> blows = [.. CuesOf(type, clip, body, worn)];
        bool isUltimate = Wearers(worn).Any(unit => skills.GetValueOrDefault(unit["UltimateSkill"])?["AnimClip"] == type.ToString());
        return [.. blows, .. MovementEffects.Around(blows, body, isUltimate, isHeavy)];
    }

    private IEnumerable<Row> Wearers(List<Row> worn) => units.Values.Where(unit => worn.Exists(skin => skin["Unit"] == unit["Index"] || unit["Skin"] == skin["Index"]));

    /// <summary>
    /// Each event deals a whole hit, so a clip gets one for each hit of the skill that uses it, from its first mark on,
    /// however many marks it has. A clip that no skill of the unit names strikes once.
    /// </summary>
    private IEnumerable<ClipCue> CuesOf(eAniPrefix type, Clip clip, UnitModel body, List<Row> worn)
    {
        float mark = clip.Events.FirstOrDefault(static e => e.Name is "hit" or "shot")?.Time ?? clip.Length / 2;
        int frame = (int)MathF.Round(ClipEventUtill.TimeToFrame(mark));
        var skill = Wearers(worn).SelectMany(static unit => skillColumns.Select(column => unit[column])).Select(index => skills.GetValueOrDefault(index))
            .FirstOrDefault(row => row?["AnimClip"] == type.ToString());
        if (skill == null) return [new(type, eEffectType.HitPoint, frame)];

        List<ClipCue> cues = [];
        for (int column = 1, at = 0; column <= SkillSystem.SkillData.HitSequenceCount; column++)
        {
            if (!hits.TryGetValue(skill[$"SkillHit0{column}"], out var hit)) continue;
            var shot = Enum.Parse<Projectile>(hit["Projectile"]);
            bool moves = Enum.Parse<SkillType>(hit["SkillType"])
                is SkillType.Charge or SkillType.Teleport or SkillType.RearMove or SkillType.FrontMove or SkillType.ReturnMove;
            cues.Add(moves ? new(type, eEffectType.MovePoint, at, column)
                : shot != Projectile.None ? new(type, eEffectType.ShotPoint, at, column, ProjectileTemplates.For(shot, body.Moves, body.Spec.Element.ToString(), body.Spec.Class == UnitClass.Priest))
                : new(type, eEffectType.HitPoint, at, column));
            at += moves ? ClipCue.SlideFrames + 1 : FramesBetweenHits;
        }
        if (cues.Count == 0) return cues;
        // The first blow falls on the mark and a dash comes before it, as long as all fit into the clip.
        int blow = cues.Find(static cue => cue.Kind != eEffectType.MovePoint)?.Frame ?? 0;
        int lastFrame = (int)ClipEventUtill.TimeToFrame(clip.Length) - 1 - (cues[^1].Kind == eEffectType.MovePoint ? ClipCue.SlideFrames : 0);
        int start = Math.Max(0, Math.Min(frame - blow, lastFrame - cues[^1].Frame));
        return cues.Select(cue => cue with { Frame = Math.Min(start + cue.Frame, lastFrame) });
    }

    /// <summary>Around most of the body; weapons, wings and tails reach beyond.</summary>
    private static float RadiusOf(UnitModel body)
    {
        float[] reaches = [.. body.Mesh.Parts.SelectMany(static part => part.Vertices).Select(static v => float.Hypot(v.Position.X, v.Position.Z)).Order()];
        return MathF.Max(reaches[(int)(reaches.Length * BodyShare)], LeastRadius);
    }

    private static string ModelName(UnitSpec spec)
    {
        string name = string.Create(CultureInfo.InvariantCulture, $"unit/{spec.Species ?? "hero"}?seed={spec.Seed}&class={spec.Class}&element={spec.Element}&size={spec.Size}");
        if (spec.Build is { } build) name += "&build=" + build;
        if (spec.Hair is { } hair) name += "&hair=" + hair;
        return spec.Headwear is { } hat ? name + "&hat=" + hat : name;
    }

    // The game's own tables belong to the running world, which may not exist yet.
    private static Dictionary<string, Row> Read(string content, string table)
    {
        string[][] lines = [.. File.ReadLines(Path.Combine(content, "tables", table + ".csv")).Select(static line => line.Split(','))];
        return lines.Skip(1).ToDictionary(static cells => cells[0], cells => lines[0].Zip(cells).ToDictionary());
    }
}
