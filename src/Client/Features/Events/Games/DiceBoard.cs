using System.Numerics;
using Host;
using Qel.Shared;
using static Kit;
using Hero = Qel.Logics.Hero;
using User = Qel.Logics.User;

/// <summary>The cells around the square, the token on them and the die in the middle.</summary>
public class DiceBoard : Component, ILook
{
    public const float Width = Across * Pitch, Height = Down * Pitch;

    private const int Across = 11, Down = 4, Cells = 2 * (Across + Down - 2);
    private const float Pitch = 100, CellSize = 90, DieSize = 128, HostHeight = 190, HostAside = 150;
    private const float HostWidth = HostHeight * 1.1f;
    private const float TokenSize = 122;
    private const float TokenLift = 24;

    private static readonly EventScenes.Scene[] watching = [new("meadow_green", 302, "waving"), new("meadow_green", 405, "glad")];

    /// <summary>The ground of a cell.</summary>
    internal static readonly string Cell = "tile-" + EventScenes.ColourOf(EventData.BlueMarbleEvent);

    private static readonly int[] conners = [Across - 1, Across + Down - 2, 2 * Across + Down - 3];

    [Ui] private uEventPopup_BlueMarble_ItemSlot[] itemSlotList_;
    [Ui] private Image shadow_, playerTrans_, arrow_, dice_, playerEffectObj_;
    [Ui] private Image[] watchers_;

    private int face_ = 1;

    public float PlayerAlpha
    {
        set => (playerTrans_.Color, shadow_.Color) = (Color.White with { A = value }, Theme.Gold with { A = value });
    }

    Box ILook.Look()
    {
        var board = Place(out SceneObject _, "board").Hug().Width(Width).Height(Height);
        new Box("path").On("path").At(board, Vector2.Zero, Width, Height);
        watchers_ = new Image[watching.Length];
        var square = Column(
                Place(
                        Picture(out watchers_[0]).At(Alignment.LowerLeft, HostAside, 2, HostWidth, HostHeight),
                        Picture(out watchers_[1]).At(Alignment.LowerRight, -HostAside, 2, HostWidth, HostHeight)
                    )
                    .Clipped()
                    .Grow()
            )
            .On("well")
            .Before("meadow_office", Looks.Undimmed, Looks.FestivalView)
            .At(board, Vector2.Zero, (Across - 2) * Pitch - 12, (Down - 2) * Pitch - 12);
        // The roofs of the stalls matter more than the ground before them.
        foreach (var market in square.Element.GetComponentsInChildren<CoverImage>(includeInactive: true)) market.Upwards = 0.9f;
        Plate(Picture("home", 58)).On("well").At(board, PlaceOf(0), CellSize, CellSize);
        Plate(Picture("flag", 52)).On(Cell).At(board, PlaceOf(Cells - 1), CellSize, CellSize);
        foreach (var (i, slot) in Several(out itemSlotList_, Cells - 2).Index()) slot.At(board, PlaceOf(i + 1), CellSize, CellSize);
        new Box("tray").On("casket-due").At(board, new(0, 4), DieSize + 44, DieSize + 36);
        var die = Picture(out dice_, "die1", DieSize).At(board, new(0, 4), DieSize, DieSize);
        var shadow = new Box("shadow").As(out shadow_).At(board, PlaceOf(0), TokenSize * 1.4f, TokenSize * 0.7f);
        // Light shows where the player stands.
        (shadow_.Sprite, shadow_.Color, shadow_.RaycastTarget) = ("particle/glow", Theme.Gold, false);
        shadow.Element.Name = "shadow";
        var token = Picture(out playerTrans_, "helmet", TokenSize).At(board, PlaceOf(0), TokenSize, TokenSize);
        Picture(out playerEffectObj_, "star", 26).At(token, new(40, 40), 26, 26);
        Picture(out arrow_, "next", 40).At(board, PlaceOf(0), 40, 40);
        die.Element.Name = "die";
        return board;
    }

    public void Show(List<Qel.Shared.Reward> cells, int position, bool isBack)
    {
        foreach (var (i, slot) in itemSlotList_.Index())
            slot.Init(cells.ElementAtOrDefault(i));
        foreach (var (watcher, scene) in watchers_.Zip(watching)) watcher.ShowPicture(IconAtlases.PresentingWhole(scene.Model, scene.Pose));
        if (Hero.instance.GetHero(User.instance.LeaderHeroId) is { SkinTable: { } leader }) playerTrans_.ShowHost(leader.Index);
        PlayerAlpha = 1;
        ShowWalking(false);
        SetPlayerPos(position);
        ShowFace(face_);
        var way = PlaceOf(Math.Clamp(position + (isBack ? -1 : 1), 0, Cells - 1)) - PlaceOf(position);
        arrow_.Enabled = !isBack || position >= DiceBoardRules.FirstCellToGoBack;
        arrow_.Rect.AnchoredPosition = PlaceOf(position) + way / 2;
        arrow_.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, MathF.Atan2(way.Y, way.X));
    }

    /// <summary>Between two cells the token hops.</summary>
    public void SetPlayerPos(float position)
    {
        const float Hop = 22;
        int cell = (int)position;
        var at = Vector2.Lerp(PlaceOf(cell), PlaceOf(cell + 1), position - cell);
        ((UIRect)shadow_.Transform).AnchoredPosition = at - new Vector2(0, TokenSize / 2 - TokenLift);
        ((UIRect)playerTrans_.Transform).AnchoredPosition = at + new Vector2(0, TokenLift + Hop * float.SinPi(position - cell));
    }

    public void ShowFace(int pips)
    {
        (face_, arrow_.Enabled) = (Math.Clamp(pips, 1, DiceBoardRules.Faces), false);
        dice_.Sprite = Theme.Icon("die" + face_);
    }

    public void ShowWalking(bool isOn) => playerEffectObj_.Enabled = isOn;
    public void ShowRollingEffect(bool isOn) => dice_.Shine(isOn, GlintManager.eEffectTag.BlueMarbleRollingEffect);
    public void ShowArriveEffect(bool isOn) => playerTrans_.Shine(isOn, GlintManager.eEffectTag.BlueMarbleArriveEffect);
    public void ShowResetEffect() => dice_.Glow(true, GlintManager.eEffectTag.BlueMarbleResetEffect);

    /// <summary>Clockwise from the upper left corner.</summary>
    private static Vector2 PlaceOf(int cell)
    {
        var (x, y) =
            cell <= conners[0] ? (cell, 0)
            : cell <= conners[1] ? (Across - 1, cell - conners[0])
            : cell <= conners[2] ? (conners[2] - cell, Down - 1)
            : (0, Cells - cell);
        return new Vector2(x - (Across - 1) / 2f, (Down - 1) / 2f - y) * Pitch;
    }
}

[Template("event/kor/event_dice01/event_dice01_slot")]
public class uEventPopup_BlueMarble_ItemSlot : Component, ILook
{
    private const float SmallStone = 30, LargeStone = 46, StoneHeight = 24;

    private static readonly Color paved = Color.Hex("E6C49C");
    private static readonly string[] colours = ["tile-ember", "tile-night", "tile-sun", "tile-rose", "card"];

    [Ui] private uItemCard itemSlot_;
    [Ui] private SceneObject question_, paving_, ground_;

    Box ILook.Look() => Plate(
        Widget(out itemSlot_).Size(72),
        Picture("question", 52).As(out question_).Hidden(),
        Column(
                Row(Stone(LargeStone), Stone(SmallStone)).Tight().Center(),
                Row(Stone(SmallStone), Stone(LargeStone)).Tight().Center(),
                Row(Stone(LargeStone), Stone(SmallStone)).Tight().Center()
            )
            .Tight()
            .As(out paving_)
            .Hidden()
    ).Size(90).As(out ground_);

    /// <summary>A cell whose prize is taken is nothing but the pavement of the square.</summary>
    public void Init(Qel.Shared.Reward? cell)
    {
        var prize = cell is { Count: > 0 } ? ContentsShopTable.table_.FindData(cell.Id) : null;
        bool isGreat = prize?.ShopNum == DiceBoardRules.SpecialPrize;
        Looks.Panel(ground_, prize is null ? "inset" : isGreat ? "ready" : ColourOf(prize)).Enabled = prize is not null;
        question_.SetActive(prize?.ShopNum == DiceBoardRules.HiddenPrize);
        paving_.SetActive(prize is null);
        if (prize is null || question_.ActiveSelf) itemSlot_.SceneObject.SetActive(false);
        else itemSlot_.ShowReward(prize.ItemIndex, prize.ItemQuantity);
    }

    /// <summary>Fields with the same thing look alike.</summary>
    private static string ColourOf(ContentsShopTable prize)
    {
        if (prize.ShopNum == DiceBoardRules.HiddenPrize) return DiceBoard.Cell;
        var kinds = ContentsShopTable
            .table_.Values.Where(static other => other.eShopType == ShopType.BlueMarbleEvent)
            .Select(static other => other.ItemIndex)
            .Distinct()
            .Order()
            .ToList();
        return colours[kinds.IndexOf(prize.ItemIndex) % colours.Length];
    }

    private static Box Stone(float width) => new Box("stone").On("dyed").Tint(paved).Width(width).Height(StoneHeight);
}
