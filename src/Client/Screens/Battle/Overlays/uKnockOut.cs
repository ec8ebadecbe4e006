using System.Numerics;
using Host;
using static HudLooks;

/// <summary>The stamp on an enemy who has fallen, with the face of whoever has felled him. It sticks to the edge of his body and lies on
/// nobody else.</summary>
[Template("uis/kor/battle/knockout")]
public class uKnockOut : QelScenelet, ILook
{
    private const int Text = 60200070;
    private const float Width = 104, Height = 61, FaceSize = 34;

    // As soon as the field tells of something else.
    private const float SizeOfPast = 0.65f, PaleOfPast = 0.9f, StepsBackIn = 0.1f;

    // It comes down large, is read, and goes.
    private const float Lands = 0.12f, Largest = 1.5f, Stays = 0.85f, Fades = 0.15f, Tilt = 7;

    // What a place costs that is taken, and to change it; how soon it looks for a better one, and how fast it goes there.
    private const float OnWords = 300, OnOthers = 200, Later = 8, Moves = 15, LooksEvery = 0.12f, SlidePace = 14;

    // From the middle of the body to its edges, the best first: over him stands what he has lost, and below him others. If all are taken it
    // lies on him himself.
    private static readonly Vector2[] edges =
    [
        new(1, 0.2f),
        new(-1, 0.2f),
        new(1, 0.9f),
        new(-1, 0.9f),
        new(1, -0.7f),
        new(-1, -0.7f),
        new(0, -0.4f),
    ];

    [Set] private QelText word_ = null!;
    [Set] private Image face_ = null!;
    [Set] private CanvasGroup group_ = null!;

    private Vector2 slides;
    private float age, looksAt, since, past;
    private int edge;

    /// <summary>All that are on the screen.</summary>
    internal static List<uKnockOut> Shown { get; } = [];

    internal ZORBattleObject? Fallen { get; private set; }

    /// <summary>What it takes up while it is news: bars of others make room.</summary>
    internal Area? Taken => past == 0 && Fallen != null ? Lies(SceneObject.Rect.AnchoredPosition) : null;

    private Vector2 Size => new Vector2(Width, Height) * float.Lerp(1, SizeOfPast, past);

    public static void Show(ZORBattleObject fallen, ZORBattleObject? by)
    {
        if (BattleOverlays.Take<uKnockOut>() is not { } stamp) return;
        (stamp.Fallen, stamp.age, stamp.looksAt, stamp.slides, stamp.since) = (fallen, 0, 0, default, (float)Clock.Time);
        stamp.past = stamp.IsPast(fallen) ? 1 : 0;
        stamp.word_.text = Text.zorSystemString();
        stamp.face_.ShowPicture(by is { SkinTable: { } skin } ? IconAtlases.Face($"{skin.Icon}") : null);
        stamp.Draw();
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(Width).Height(Height);
        group_ = all.AddComponent<CanvasGroup>();
        Whole(all, "ground", "knockout");
        face_ = Icon(all, nameof(face_)).At(Alignment.MiddleLeft, 15, 2, FaceSize, FaceSize);
        word_ = Words(all, nameof(word_), 20).Unbounded().At(Alignment.MiddleCenter, 16, 1, 52, 27);
        return look;
    }

    protected override void OnEnabled()
    {
        Shown.Add(this);
        BattleOverlays.Reads(SceneObject.Rect, true);
    }

    protected override void OnDisabled()
    {
        Shown.Remove(this);
        BattleOverlays.Reads(SceneObject.Rect, false);
        Fallen = null;
    }

    protected override void OnLateFrame()
    {
        age += QelTime.DeltaTime;
        if (age > Stays) Qel.PoolSystem.At().Push(this);
        else Draw();
    }

    // He flies from the blow, and takes it along until he has gone.
    private void Draw()
    {
        bool isOnBar = false;
        if (Fallen is { IsDead: true } fallen && ElbowRoom.AreaOf(fallen) is { } body && !ElbowRoom.HasGone(fallen))
        {
            float step = QelTime.DeltaTime / StepsBackIn;
            past = Math.Clamp(IsPast(fallen) ? 1 : 0, past - step, past + step);
            if (age >= looksAt) Choose(body);
            slides *= 1 - MathF.Min(1, SlidePace * QelTime.DeltaTime);
            SceneObject.Rect.AnchoredPosition = Vector2.Round(At(body, edge) + slides);
            isOnBar = uHPBar.IsOnBar(Lies(SceneObject.Rect.AnchoredPosition));
        }
        else age = MathF.Max(age, Stays - Fades);
        float lands = MathF.Min(1, age / Lands);
        float seen = isOnBar ? 0 : float.Lerp(1, PaleOfPast, past);
        group_.Alpha = seen * Math.Clamp(MathF.Min(0.4f + lands, (Stays - age) / Fades), 0, 1);
        Transform.LocalScale = new(float.Lerp(Largest, 1, lands * lands) * Size.X / Width);
        Transform.LocalRotation = Angles.ToRotation(0, 0, Tilt);
    }

    // Another one leads, or whoever has felled him has turned to something else.
    private bool IsPast(ZORBattleObject fallen) =>
        DamagePlotter.instance is { Told: { } leader } numbers
        && (
            !fallen.IsFelledBy(leader)
            || fallen.StruckBy is { } last && last.IsSkill != (numbers.Leading == leader)
            || numbers.BegunBy(leader) > since
            || numbers.Blow.Prey is { } prey && prey != fallen
        );

    private Area Lies(Vector2 middle) => new(middle.X - Size.X / 2, middle.Y - Size.Y / 2, Size.X, Size.Y);

    private void Choose(Area body)
    {
        int best = edge;
        float least = float.PositiveInfinity;
        for (int i = 0; i < edges.Length; i++)
        {
            var place = At(body, i);
            float cost = Later * i + (i == edge || age == 0 ? 0 : Moves) + uHPBar.CostOf(null, Lies(place), givesWay: past == 0);
            cost += OnOthers * ElbowRoom.ShareOnOthers(Lies(place), Fallen!);
            if (BattleOverlays.IsRead(place, Size, SceneObject.Rect)) cost += OnWords;
            if (cost < least) (best, least) = (i, cost);
        }
        if (age > 0) slides += At(body, edge) - At(body, best);
        (edge, looksAt) = (best, age + LooksEvery);
    }

    // Most of it beside him, so that he is seen himself.
    private Vector2 At(Area body, int edge)
    {
        var room = (BattleOverlays.Size - Size) / 2;
        var place = body.Center + edges[edge] * (body.Size / 2 + Size / 4);
        return Vector2.Clamp(place, -room, room with { Y = BattleOverlays.Ceiling - Size.Y / 2 });
    }
}
