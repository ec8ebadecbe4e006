using System.Collections;
using System.Numerics;
using Host;
using Qel;
using Qel.Shared;
using static Kit;
using Fighter = Qel.Objects.Hero;

/// <summary>
/// The place of the coming battle with those who wait there, in the world behind an entry window. Each has a tag below his
/// feet, and a touch of him tells more.
/// </summary>
public class BattleOutlook : QelUIScenelet, ILook
{
    private const int Most = 7;
    private const float UsualHeight = 2, RaidRise = 0.11f, UsualDistance = 10.6f;

    private const float UsualWidth = 1280, MostSpare = 430, Inwards = 0.32f, Lower = 0.03f, Nearer = 0.00027f;

    /// <summary>How many degrees the eye goes around a boss at the right, so that he doesn't cover what his place is known by.</summary>
    private const float RaidSwing = 12;

    /// <summary>Beside the places of the lobby's own views.</summary>
    private static readonly Vector3 aside = new(700, 0, 0);

    /// <summary>How much of the eye's view one unit of the interface covers: 31 degrees are as high as a window.</summary>
    private static readonly float unit = MathF.Tan(15.5f * Angles.Degree) / 360;

    private static BattleOutlook? current;

    [Ui] private List<FoeTag> tags_;
    [Ui] private TeamInView team_;

    /// <summary>Where the ground below them is seen, counted to the right and upwards from the middle of the screen.</summary>
    [Set] private Vector2 ground;

    /// <summary>How wide the group and how tall a foe may be; who is larger is shown smaller.</summary>
    [Set] private Vector2 room;

    [Set] private float distance = UsualDistance, height = UsualHeight;

    /// <summary>On a wide screen the panels leave the middle free: they come nearer, and towards it.</summary>
    [Set] private bool takesWidth;

    private readonly List<Vector3> feet = [];
    private Foe[] foes = [];
    private SceneObject? stage, crowd;
    private Camera? eye;

    /// <summary>Raids look the other way than stages do, so their places are built for that: 1 or -1.</summary>
    private int side = 1;

    private float Swing => side < 0 && ground.X > 0 ? RaidSwing : 0;

    static BattleOutlook() => World.OnReset(static () => current = null);

    Box ILook.Look() => Place([Widget(out team_), .. Several(out tags_, Most).Select(static tag => tag.Hidden())]);

    /// <summary>For the look of a window: the whole screen, with the foes in the part that its boxes leave free.</summary>
    public static Box Behind(out BattleOutlook outlook, Vector2 ground, Vector2 room)
    {
        var behind = Widget(out outlook).Inside();
        outlook.Leave(ground, room);
        outlook.takesWidth = true;
        return behind;
    }

    /// <summary>Before anybody is shown: the part of the screen that the panels leave free.</summary>
    /// <param name="distance">From the eye to them.</param>
    /// <param name="height">Of the eye. The lower it is, the more is seen of a landmark.</param>
    public void Leave(Vector2 ground, Vector2 room, float distance = UsualDistance, float height = UsualHeight) =>
        (this.ground, this.room, this.distance, this.height) = (ground, room, distance, height);

    /// <summary>In the entry window that is open.</summary>
    public static void Show(DungeonTable dungeon, IEnumerable<Foe> foes)
    {
        if (current == null) return;
        current.side = dungeon.eDungeonType is DungeonType.Raid or DungeonType.Guild_Raid or DungeonType.WorldRaid ? -1 : 1;
        current.Show(dungeon.DungeonResources, [.. foes.Take(Most)], areTagged: true);
    }

    /// <summary>Where nobody knows yet whom the player will meet, his own heroes wait. Their cards say more about them.</summary>
    public static void ShowTeam(DungeonTable dungeon, IEnumerable<Fighter?> team)
    {
        if (current == null) return;
        current.side = 1;
        current.Show(dungeon.DungeonResources, [.. Foe.Of(team).Take(Most)], areTagged: false);
    }

    /// <summary>The same with the party that is chosen in the window, also when the player chooses another.</summary>
    public static void ShowTeam(DungeonTable dungeon, DungeonType content)
    {
        if (current != null) current.team_.Follow(dungeon, content);
    }

    protected override void OnEnabled() => current = this;

    protected override void OnDisabled()
    {
        if (current == this) current = null;
        Clear();
        QelResources.At(nameof(BattleOutlook)).Unload();
    }

    protected override void OnLateFrame()
    {
        if (eye == null) return;
        // The boxes are as large on every screen, and so are those behind them.
        eye.FieldOfView = 2 * MathF.Atan(SceneObject.Rect.Rect.Height / 2 * unit) / Angles.Degree;
        for (int i = 0; i < feet.Count; i++)
        {
            var seen = eye.WorldToViewport(aside + feet[i]);
            tags_[i].Stand(new(seen.X, seen.Y));
        }
    }

    private void Show(string place, Foe[] wanted, bool areTagged)
    {
        bool isSamePlace = stage != null && stage.Name == place;
        bool areSame = isSamePlace && foes.Select(static foe => foe.Skin).SequenceEqual(wanted.Select(static foe => foe.Skin));
        if (!isSamePlace) Open(place);
        foes = wanted;
        foreach (var (index, tag) in tags_.Index())
        {
            tag.SceneObject.SetActive(areTagged && index < foes.Length);
            if (index < foes.Length) tag.Init(foes[index], isFirst: index == 0, isBoss: side < 0);
        }
        if (areSame) return;
        StopAllTasks();
        if (crowd != null) Destroy(crowd);
        crowd = new SceneObject("foes", stage);
        feet.Clear();
        feet.AddRange(Places(foes.Length));
        for (int i = 0; i < foes.Length; i++) StartTask(Stand(i, crowd));
    }

    private void Open(string place)
    {
        Clear();
        stage = new SceneObject(place);
        stage.Transform.Position = aside;
        new SceneObject("place", stage) { Layer = (int)eLayer.Enemy }.AddComponent<ModelRenderer>().Model = "place/" + place;
        eye = new SceneObject("eye", stage) { Tag = "MainCamera" }.AddComponent<Camera>();
        eye.Rests = true;
        eye.Depth = 1;
        eye.Mask = 1 << (int)eLayer.Enemy;
        eye.Background = Theme.Ink;
        float spare = takesWidth ? Math.Clamp(SceneObject.Rect.Rect.Width - UsualWidth, 0, MostSpare) : 0;
        var ground = this.ground + new Vector2(Inwards, -Lower) * spare;
        float distance = this.distance * (1 - Nearer * spare);
        // Raids have their landmark behind the boss. Elsewhere it is at the right, so the eye turns there until both are seen.
        var (across, up, turn) = side < 0
            ? (ground.X * unit * distance, RaidRise * distance, MathF.PI + Swing * Angles.Degree)
            : (0, height, -MathF.Atan(ground.X * unit));
        eye.Transform.LocalPosition = Vector3.Transform(new(across, up, -distance * side), Angles.ToRotation(0, Swing, 0));
        eye.Transform.LocalAngles = new Vector3(MathF.Atan(up / distance) + MathF.Atan(ground.Y * unit), turn, 0) / Angles.Degree;
    }

    // The first in the middle and a step behind the others, who stand to his left and right by turns.
    private IEnumerable<Vector3> Places(int count)
    {
        float step = MathF.Min(1.7f, room.X / MathF.Max(1, count));
        for (int i = 0; i < count; i++)
        {
            int place = (i + 1) / 2 * (i % 2 == 0 ? 1 : -1);
            float back = i == 0 ? .7f : i < 3 ? -.35f : .45f;
            yield return new((place + (count % 2 == 0 ? .5f : 0)) * step * side, 0, back * side);
        }
    }

    private IEnumerator Stand(int index, SceneObject crowd)
    {
        var (foe, at) = (foes[index], feet[index]);
        var made = QelAsync.Pop();
        yield return KnightObject.CoCreateKnight(foe.Skin, crowd.Transform, QelResources.At(nameof(BattleOutlook)), made, isLobby: false);
        if (crowd != null && made.obj is KnightObject body)
        {
            body.SetModel(foe.Skin, eLayer.Enemy);
            body.Spawn(aside + at, Angles.ToRotation(0, (side > 0 ? 180 : Swing) - at.X * side * 6, 0));
            float top = body.modelData!.height_ + body.modelData.hover_;
            float scale = MathF.Min(body.GetTableScale(), room.Y / top);
            body.transform.LocalScale = new(scale);
            // The tag of one who flies hangs on him, not on the ground among the others.
            feet[index] += new Vector3(0, body.modelData.usedMeshRenderer_.Max(static part => part.Clearance) * scale, 0);
            // Neighbours move differently.
            body.PlayAnim(foe.Skin % 2 == 0 ? eAniPrefix.idle : eAniPrefix.idle2);
        }
        made.PushSelf();
    }

    private void Clear()
    {
        StopAllTasks();
        if (stage != null) Destroy(stage);
        stage = null;
        crowd = null;
        eye = null;
        foes = [];
        feet.Clear();
    }
}

/// <summary>The class, level and stars of a foe, below his feet or, of a boss, beside them. It takes the touches of his whole
/// figure.</summary>
public class FoeTag : Component, ILook
{
    private const float Below = 38, BelowBoss = 0;

    private static readonly Vector2 usual = new(96, 206), large = new(310, 310);

    [Ui] private LayoutGroup line_;
    [Ui] private LevelTag tag_;

    private TooltipPopupData? details;
    private bool isBoss;

    Box ILook.Look()
    {
        var figure = Column(Space(), Row(Widget(out tag_)).Center().Height(LevelTag.Height).As(out line_))
            .As(out Image touched)
            .OnClick(OnClick);
        touched.Color = Color.Clear;
        return figure.Width(usual.X).Height(usual.Y);
    }

    public void Init(Foe foe, bool isFirst, bool isBoss)
    {
        this.isBoss = isBoss;
        line_.ChildAlignment = isBoss ? Alignment.MiddleRight : Alignment.MiddleCenter;
        details = foe.Details;
        tag_.Show(foe.Unit, foe.Level, foe.Evolve, isFirst: isFirst);
    }

    /// <param name="feet">As a share of the screen, from below.</param>
    public void Stand(Vector2 feet)
    {
        var rect = SceneObject.Rect;
        if (rect.AnchorMin == feet) return;
        rect.AnchorMin = feet;
        rect.AnchorMax = feet;
        rect.Pivot = new(.5f, 0);
        rect.SizeDelta = isBoss ? large : usual;
        rect.AnchoredPosition = new(0, isBoss ? -BelowBoss : -Below);
    }

    public void OnClick()
    {
        if (details is { } told) uTooltipPopup.OpenUI(told, false);
    }
}
