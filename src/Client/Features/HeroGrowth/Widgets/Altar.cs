using System.Collections;
using System.Numerics;
using System.Runtime.CompilerServices;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>The golden circle of the hall. What a step brings floats over its middle, and around it lies what the step takes: from each
/// place that has it, a line of gold runs to the middle.</summary>
public class Altar : Component, ILook
{
    private const int MostPlaces = 8;
    private const float PlaceSize = 96, Gap = 6, AboveEdge = 4, Socket = 112;

    /// <summary>The plate below each card, with its name and number.</summary>
    public const float PlateWidth = 166, PlateHeight = 52, NameHeight = 21, AbovePlate = 8;

    /// <summary>On an altar in a sheet: what floats over its middle, and where the places beside it lie.</summary>
    private const float GoalSize = 150, GoalMiddle = 116, Beside = 171, BesideTop = 66;

    /// <summary>On the floor of the hall itself: the figure, and the places beside it.</summary>
    private const float FigureWidth = 248, FigureHeight = 360, FigureMiddle = 246, BesideFigure = 214, FigureTop = 150, Larger = 120;

    private const float MedalWords = -44, WayWidth = 5, GlowWidth = 44, Secret = 2.6f, Fade = 0.35f;

    private static readonly Color gold = Color.Hex("FFD86B"), free = new(1, 1, 1, 0.26f);

    /// <summary>The light at the feet of who isn't known: he is lost in the dusk there.</summary>
    private static readonly Color unknownFeet = new(0.66f, 0.56f, 0.78f);

    /// <summary>The light on the floor, which stays behind what shines over it.</summary>
    private static readonly Color shaded = new(0.82f, 0.8f, 0.88f);

    /// <summary>The colour of sockets, which stay dark on a sheet of paper.</summary>
    private static readonly Color dark = new(0.8f, 0.76f, 0.8f);

    [Ui] private Image goal_, beam_;
    [Ui] private Image[] ways_, glows_, lights_, sockets_;
    [Ui] private QelText words_;
    [Ui] private SceneObject shine_, resultQuestionMark_;
    [Set] private Image? ground_;
    [Set] private CardHolder[] heroes_ = [];
    [Set] private QelText?[] counts_ = [];
    [Set] private uHeroInfos_Evolve_Material_Slot[] materials_ = [];
    [Set] private float rowTop_;
    [Set] private bool isOnFloor_;

    private Sprite[] secrets = [];

    /// <summary>One of the heroes that a step takes, and what he is called there.</summary>
    public readonly record struct Spot(Box Slot, string Name = "");

    Box ILook.Look() => Place([
        Glow(out beam_, "particle/beam", 0.14f),
        .. Several(out glows_, MostPlaces, static (out light, _) => Glow(out light, "particle/glow", 0.6f)),
        .. Several(out ways_, MostPlaces, static (out way, _) => Line(out way)),
        .. Several(out lights_, MostPlaces, static (out light, _) => Glow(out light, "particle/glow", 0.8f)),
        .. Several(out sockets_, MostPlaces, static (out socket, _) => new Box("socket").On("tooltip").Tint(dark).As(out socket).Hidden()),
        Place(Radiance.At(0, 0, GoalSize * 2.5f)).As(out shine_),
        new Box("goal").As(out goal_),
        Title(out words_).Sized(58f).Center().Edged(),
        Title("unknown").Sized(128f).Center().Tint(gold).Edged().As(out resultQuestionMark_).Hidden(),
    ]);

    /// <summary>An altar in a sheet, with the circle painted behind it.</summary>
    public static Box In(
        out Altar altar,
        out MaterialCards materials,
        float height,
        Spot[] heroes,
        [CallerArgumentExpression(nameof(altar))] string name = "",
        [CallerArgumentExpression(nameof(materials))] string materialsName = ""
    )
    {
        var box = Widget(out altar, name).Height(height);
        altar.Take(heroes, Widget(out materials, materialsName), materials, height - PlaceSize - AbovePlate - PlateHeight - AboveEdge);
        box.On("well").As(out RectMask _).Before(out altar.ground_, name: "ground");
        return box;
    }

    /// <summary>An altar on the floor of the hall, around somebody who stands there.</summary>
    public static Box Around(
        out Altar altar,
        out MaterialCards materials,
        Spot[] heroes,
        [CallerArgumentExpression(nameof(altar))] string name = "",
        [CallerArgumentExpression(nameof(materials))] string materialsName = ""
    )
    {
        var box = Widget(out altar, name);
        altar.isOnFloor_ = true;
        altar.Take(heroes, Widget(out materials, materialsName), materials, FigureTop + Larger + Gap * 3);
        return box;
    }

    private void Take(Spot[] heroes, Box row, MaterialCards materials, float rowTop)
    {
        rowTop_ = rowTop;
        row.Element.Put(SceneObject, Alignment.UpperCenter, 0, 0, 1, 1);
        materials_ = materials.LieOnAltar();
        heroes_ = [.. heroes.Select(static hero => hero.Slot.Element.GetComponent<CardHolder>()!)];
        counts_ = new QelText?[heroes.Length];
        foreach (var (i, hero) in heroes.Index())
        {
            if (hero.Name.Length > 0)
            {
                var below = Column(
                        Label(hero.Name).Sized(Letters.Small).Center().Height(NameHeight),
                        Label(out counts_[i]!, "count").Sized(Letters.Small).Center().Height(NameHeight)
                    )
                    .Flush()
                    .Center()
                    .On("pill");
                hero.Slot.Covered(below);
                below.Element.Rect.Hold(Alignment.LowerCenter, 0, -PlateHeight - AbovePlate, PlateWidth, PlateHeight);
            }
            hero.Slot.Element.Put(SceneObject, Alignment.UpperCenter, 0, 0, PlaceSize, PlaceSize);
        }
        foreach (var slot in materials_) slot.SceneObject.Put(SceneObject, Alignment.UpperCenter, 0, 0, PlaceSize, PlaceSize);
    }

    /// <summary>A thing that says what is reached.</summary>
    /// <param name="isMedal">The words stand on its foot instead of its middle.</param>
    public void Show(Sprite? sign, string words, UnitSkinTable? looks, bool isMedal = false)
    {
        if (ground_ != null)
        {
            Looks.ShowPlace(ground_, looks is null ? Looks.Stage : SHeroInfoView.HallOf(looks), view: PictureKinds.StageCircle);
            ground_.Color = shaded;
        }
        Looks.Show(goal_, sign);
        words_.text = words;
        goal_.Rect.Hold(Alignment.UpperCenter, 0, GoalSize / 2 - GoalMiddle, GoalSize, GoalSize);
        shine_.Rect.Hold(Alignment.UpperCenter, 0, 5 - GoalMiddle, 10, 10);
        words_.Rect.Hold(Alignment.UpperCenter, 0, 40 - GoalMiddle + (isMedal ? MedalWords : -6), GoalSize, 80);
        Arrange();
    }

    /// <summary>Somebody of whom no more is known than that he is one of these.</summary>
    public void ShowSecret(IEnumerable<int> skins) =>
        ShowFigure([.. skins.Select(static skin => PictureKinds.Secret.Of(skin))], isKnown: false);

    public void ShowKnown(int skin) => ShowFigure([PictureKinds.Standing.Of(skin)], isKnown: true);

    private void ShowFigure(Sprite[] figures, bool isKnown)
    {
        const float Breast = 12, Sign = 150;
        resultQuestionMark_.SetActive(!isKnown);
        resultQuestionMark_.Rect.Hold(Alignment.UpperCenter, 0, Sign / 2 - FigureMiddle - Breast, Sign, Sign);
        bool isSame = secrets.SequenceEqual(figures);
        secrets = figures;
        goal_.Rect.Hold(Alignment.UpperCenter, 0, FigureHeight / 2 - FigureMiddle, FigureWidth, FigureHeight);
        shine_.Rect.Hold(Alignment.UpperCenter, 0, 5 - FigureMiddle, 10, 10);
        shine_.Transform.LocalScale = new(new Vector2(1.7f), 1);
        words_.SceneObject.SetActive(false);
        Arrange();
        if (isSame) return;
        StopAllTasks();
        Looks.Show(goal_, figures.FirstOrDefault());
        if (isKnown) (goal_.Alpha, goal_.LowerColor) = (1, null);
        else ShowShape(1);
        goal_.SceneObject.SetActive(figures.Length > 0);
        if (figures.Length > 1) StartTask(Change());
    }

    /// <summary>Nobody knows who it will be, so the shape doesn't stay the same.</summary>
    private IEnumerator Change()
    {
        for (int shown = 1; ; shown++)
        {
            yield return new WaitSeconds(Secret);
            for (float passed = 0; passed < Fade; passed += Clock.UnscaledDelta)
            {
                ShowShape(1 - passed / Fade);
                yield return null;
            }
            Looks.Show(goal_, secrets[shown % secrets.Length]);
            for (float passed = 0; passed < Fade; passed += Clock.UnscaledDelta)
            {
                ShowShape(passed / Fade);
                yield return null;
            }
            ShowShape(1);
        }
    }

    private void ShowShape(float alpha) => (goal_.Alpha, goal_.LowerColor) = (alpha, unknownFeet with { A = alpha });

    /// <summary>Lays the places around the middle, and lights those that have what they ask for.</summary>
    public void Arrange()
    {
        List<(UIRect Place, Vector2 Size, bool IsFilled)> places = [];
        var card = new Vector2(isOnFloor_ ? Larger : PlaceSize);
        foreach (var (i, hero) in heroes_.Index())
        {
            if (!hero.SceneObject.ActiveSelf) continue;
            bool isThere = hero is not uHeroInfos_MaterialHeroSlot { HoreId: 0 };
            places.Add((hero.SceneObject.Rect, card, isThere));
            if (counts_[i] is not { } count || count == null) continue;
            count.text = GrowthCards.OutOf(isThere ? 1 : 0, 1);
            count.Color = isThere ? QelColor.UpDeltaColor : Theme.Cream;
        }
        // The two who become one face each other.
        int pair = isOnFloor_ ? places.Count : 0;
        foreach (var slot in materials_)
            if (slot.SceneObject.ActiveSelf) places.Add((slot.SceneObject.Rect, uHeroInfos_Evolve_Material_Slot.OnAltar, slot.HasEnough));
        for (int i = 0; i < MostPlaces; i++)
            sockets_[i].SceneObject.SetActive(i < places.Count && !isOnFloor_ && (i < 2 || i == places.Count - 1));
        var middle = new Vector2(0, -(isOnFloor_ ? FigureMiddle : GoalMiddle));
        for (int i = 0; i < MostPlaces; i++)
        {
            bool isUsed = i < places.Count;
            bool isLit = isUsed && places[i].IsFilled;
            ways_[i].SceneObject.SetActive(isUsed);
            glows_[i].SceneObject.SetActive(isLit);
            lights_[i].SceneObject.SetActive(isLit);
            if (!isUsed) continue;
            var at = PlaceOf(i, places.Count, pair);
            places[i].Place.Hold(Alignment.UpperCenter, at.X, at.Y, places[i].Size.X, places[i].Size.Y);
            // The places in the row share one socket.
            bool isRow = i == 1 && places.Count > 3;
            float more = isRow ? (places.Count - 3) * (PlaceSize + Gap) : 0;
            sockets_[i].Rect.Hold(Alignment.UpperCenter, isRow ? 0 : at.X, at.Y + (Socket - PlaceSize) / 2, Socket + more, Socket);
            var from = at - new Vector2(0, PlaceSize / 2);
            Lead(ways_[i], from, middle, places[i].IsFilled ? WayWidth : 3);
            ways_[i].Color = places[i].IsFilled ? gold : free;
            Lead(glows_[i], from, middle, GlowWidth);
            lights_[i].Rect.Hold(Alignment.UpperCenter, at.X, at.Y + PlaceSize * 0.45f, PlaceSize * 1.9f, PlaceSize * 1.9f);
        }
        beam_.Rect.Hold(Alignment.UpperCenter, 0, 20, GoalSize * 1.5f, isOnFloor_ ? FigureMiddle + FigureHeight / 2 : rowTop_ + 40);
    }

    /// <summary>Where a place's upper edge lies, from the middle of the altar's.</summary>
    private Vector2 PlaceOf(int index, int count, int pair)
    {
        if (isOnFloor_) return new((index % 2 == 0 ? -1 : 1) * BesideFigure, -(index < pair ? FigureTop : rowTop_));
        if (count > 1 && index == 0) return new(-Beside, -BesideTop);
        if (count > 1 && index == count - 1) return new(Beside, -BesideTop);
        int inRow = Math.Max(1, count - 2);
        return new((Math.Max(0, index - 1) - (inRow - 1) / 2f) * (PlaceSize + Gap), -rowTop_);
    }

    private static void Lead(Image way, Vector2 from, Vector2 to, float width)
    {
        var rect = way.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0.5f, 1), new(0.5f, 1), new(0.5f));
        (rect.SizeDelta, rect.AnchoredPosition) = (new((to - from).Length(), width), (from + to) / 2);
        rect.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, MathF.Atan2(to.Y - from.Y, to.X - from.X));
    }

    private static Box Line(out Image line)
    {
        var box = new Box("way").As(out line);
        line.RaycastTarget = false;
        return box;
    }

    private static Box Glow(out Image light, string particle, float strength)
    {
        var box = new Box("light").As(out light);
        light.Sprite = particle;
        light.Color = gold with { A = strength };
        light.Additive = 1;
        light.RaycastTarget = false;
        return box;
    }
}
