using System.Numerics;
using BattleSystem;
using Host;
using static HudLooks;

/// <summary>A row of faces behind the name of a skill: for whom it is meant, each on a ground in the colour of his side. If it is one, his
/// name stands beside his face.</summary>
public class TargetFaces : Component
{
    private const int Most = 5, RivalText = 60200120;

    // Shares of a face's size.
    private const float GroundSize = 34 / 30f, Up = 4 / 30f;
    private const float FromFace = 8, LongestName = 210;

    [Set] private Image[] own_ = null!, foes_ = null!, faces_ = null!;
    [Set] private QelText? name_;
    [Set] private float size_;

    private readonly ZORBattleObject?[] whose = new ZORBattleObject?[Most];
    private int shown = -1;

    /// <summary>How wide the row is.</summary>
    public float Width =>
        Math.Max(shown, 0) * size_ + (name_ is { text.Length: > 0 } name ? FromFace + MathF.Min(name.PreferredWidth, LongestName) : 0);

    /// <param name="size">Of a face, which is also the room that it takes.</param>
    /// <param name="nameSize">Of the letters; without them there are only faces.</param>
    public static TargetFaces Design(SceneObject below, float size, float nameSize = 0)
    {
        var row = Node(below, "meant").AddComponent<TargetFaces>();
        row.size_ = size;
        SceneObject[] places =
        [
            .. Enumerable.Range(0, Most).Select(i => Node(row.SceneObject, $"meant{i}").At(Alignment.MiddleLeft, i * size, 0, size, size)),
        ];
        row.own_ = [.. places.Select(place => Ground(place, "face-own"))];
        row.foes_ = [.. places.Select(place => Ground(place, "face-foe"))];
        row.faces_ = [.. places.Select(place => Icon(place, "face").At(Alignment.MiddleCenter, 0, Up * size, size, size))];
        if (nameSize > 0)
            row.name_ = Words(row.SceneObject, nameof(name_), nameSize, at: Alignment.MiddleLeft)
                .At(Alignment.MiddleLeft, size + FromFace, 0, LongestName, size);
        return row;

        Image Ground(SceneObject place, string picture)
        {
            var ground = Plate(place, picture, picture).At(Alignment.MiddleCenter, 0, 0, GroundSize * size, GroundSize * size);
            ground.Type = ImageType.Simple;
            return ground;
        }
    }

    public void Clear() => shown = -1;

    // Both sides may have the same person.
    private static string NameOf(ZORBattleObject unit)
    {
        string name = unit.GetName().zorLevelString();
        if (unit is not BattlePVPHero || BattleGame.Instance is not { } game) return name;
        bool isNamesake = game.BattleActorAgent.Actors.Values.Any(own => own.Agent is BattleHero hero && hero.GetName() == unit.GetName());
        return isNamesake ? string.Format(RivalText.zorSystemString(), name) : name;
    }

    /// <summary>In a row that is mirrored letters aren't.</summary>
    public void TurnRound()
    {
        if (name_ == null) return;
        name_.Rect.LocalScale = new(-1, 1, 1);
        name_.Alignment = Alignment.MiddleRight;
    }

    /// <summary>Whom chance will choose is known only when the skill strikes. What has been read stays.</summary>
    /// <param name="changes">Others may be meant at any moment, or nobody.</param>
    /// <returns>Whether others are shown now.</returns>
    public bool Show(IReadOnlyList<ZORBattleObject>? targets, Vector2 from, bool changes = false)
    {
        int count = Math.Min(targets?.Count ?? 0, Most);
        bool isSame = count == shown;
        for (int i = 0; i < count && isSame && changes; i++) isSame = whose[i] == targets![i];
        if (isSame || count == 0 && shown > 0 && !changes) return false;
        shown = count;
        SceneObject.Rect.AnchoredPosition = from;
        if (name_ != null) name_.text = count == 1 ? NameOf(targets![0]) : "";
        for (int i = 0; i < Most; i++)
        {
            var target = whose[i] = i < count ? targets![i] : null;
            faces_[i].ShowPicture(target is { SkinTable: { } skin } ? IconAtlases.Face($"{skin.Icon}") : null);
            bool isOfFoes = target != null && target.IsTeam(BattleSystem.BattleActor.Team.Enemy);
            (own_[i].Enabled, foes_[i].Enabled) = (faces_[i].Enabled && !isOfFoes, faces_[i].Enabled && isOfFoes);
        }
        return true;
    }
}
