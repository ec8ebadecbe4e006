/*
 * Draws a dice game as a ring of cells around a square, where a die rolls before two watchers.
 * Look builds the board once, and Show then fills it for a list of prizes and a position. The
 * animation methods hold no clock: the caller passes a share of the time or a position between
 * cells, and each call sets the picture for that moment. All places on the ring come from PlaceOf,
 * and each cell between the two ends is a uEventPopup_BlueMarble_ItemSlot that chooses its own
 * look from its prize.
 */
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

    /// <summary>
    /// The four corners belong to two sides each, hence the 2 taken off: 2 * (11 + 4 - 2) gives 26
    /// cells, numbered 0 to 25.
    /// </summary>
    private const int Across = 11, Down = 4, Cells = 2 * (Across + Down - 2);
    private const float Pitch = 100, CellSize = 90, DieSize = 126, DieUp = -6, CounterHeight = 34;

    /// <summary>The watchers behind the counter, so large that one sees their faces.</summary>
    private const float HostHeight = 318, HostWidth = HostHeight * 704 / 512, HostAside = 6, HostUp = -26;

    /// <summary>The token stands on the foremost stones of its cell.</summary>
    private const float TokenSize = 134, TokenLift = 30, TokenFeet = -30;

    /// <summary>Who watches, and what he does when the die lies still.</summary>
    private static readonly (int Skin, string Pose, string Glad)[] watching = [(302, "content", "rejoicing"), (405, "content", "glad")];

    /// <summary>The colour of a figure that nobody sees, but that is drawn and ready.</summary>
    private static readonly Color ready = Color.White with { A = 0.004f };

    /// <summary>The ground of a cell.</summary>
    internal static readonly string Cell = "tile-" + EventKind.Of(EventData.BlueMarbleEvent).Colour;

    /// <summary>
    /// The last cell of the upper, right and lower side: 10, 13 and 23. PlaceOf compares against
    /// them in this order.
    /// </summary>
    private static readonly int[] conners = [Across - 1, Across + Down - 2, 2 * Across + Down - 3];

    [Ui] private uEventPopup_BlueMarble_ItemSlot[] itemSlotList_;
    [Ui] private Image shadow_, playerTrans_, arrow_, dice_, playerEffectObj_;
    [Ui] private Image[] watchers_, cheering_;

    /// <summary>
    /// Kept so that Show can draw the face that was last seen.
    /// </summary>
    private int face_ = 1;

    public float PlayerAlpha
    {
        set => (playerTrans_.Color, shadow_.Color) = (Color.White with { A = value }, Theme.Gold with { A = value });
    }

    Box ILook.Look()
    {
        var board = Place(out SceneObject _, "board").Hug().Width(Width).Height(Height);
        new Box("path").On("path").At(board, Vector2.Zero, Width, Height);
        // Each watcher has two pictures at the same place, a calm and a glad one, and ShowCheer
        // decides by colour which is seen.
        var calm = Several(out watchers_, watching.Length, Watcher);
        var glad = Several(out cheering_, watching.Length, Watcher);
        // The square leaves out the ring on all sides, and 12 more for a margin: 888 by 188.
        var square = Column(Place([.. calm, .. glad, ShopLooks.Shelf(CounterHeight)]).Clipped().Grow())
            .On("well")
            .Before("meadow_office/clear", Looks.Undimmed, PictureKinds.EventHost)
            .At(board, Vector2.Zero, (Across - 2) * Pitch - 12, (Down - 2) * Pitch - 12);
        // The roofs of the stalls matter more than the ground before them.
        foreach (var market in square.Element.GetComponentsInChildren<CoverImage>(includeInactive: true)) market.Upwards = 0.6f;
        // The first and the last cell hold no prize; they get a fixed picture and no slot.
        foreach (var (cell, sight) in ((int, string)[])[(0, "signpost"), (Cells - 1, "trophy")])
        {
            new Box("end").On(Cell).At(board, PlaceOf(cell), CellSize, CellSize);
            Picture(out var thing).At(board, PlaceOf(cell), CellSize - 6, CellSize - 6);
            Looks.Show(thing, PictureKinds.Goods.Of(sight));
        }
        // Slot 0 stands on cell 1 and slot 23 on cell 24, so an index into the slots is always one
        // less than its cell.
        foreach (var (i, slot) in Several(out itemSlotList_, Cells - 2).Index()) slot.At(board, PlaceOf(i + 1), CellSize, CellSize);
        ShopLooks.Shadow().At(board, new(0, DieUp - DieSize * 0.36f), DieSize * 1.1f, 34);
        var die = Picture(out dice_, size: DieSize).At(board, new(0, DieUp), DieSize, DieSize);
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

    /// <summary>
    /// Prize i goes to slot i, which is cell i + 1 of the board. A list that is too short gives
    /// null for the rest, and those slots show pavement. The position counts board cells, with 0 as
    /// the start.
    /// </summary>
    public void Show(List<Qel.Shared.Reward> cells, int position, bool isBack)
    {
        foreach (var (i, slot) in itemSlotList_.Index()) slot.Init(cells.ElementAtOrDefault(i), i);
        foreach (var (i, (skin, pose, glad)) in watching.Index())
        {
            string model = IconAtlases.ModelOf($"{skin}") + "?carries=none";
            watchers_[i].ShowPicture(PictureKinds.Presenter.Of(pose, model));
            cheering_[i].ShowPicture(PictureKinds.Presenter.Of(glad, model));
        }
        ShowCheer(false);
        // Without a leader, the token keeps the picture it had, at first the helmet.
        if (Hero.instance.GetHero(User.instance.LeaderHeroId) is { SkinTable: { } leader })
            playerTrans_.ShowPicture(PictureKinds.WholePresenter.Of("proud", leader.Index));
        PlayerAlpha = 1;
        ShowWalking(false);
        SetPlayerPos(position);
        // ShowFace turns the arrow off, so this must come before the arrow is enabled below.
        ShowFace(face_);
        // The arrow lies halfway to the next cell and points at it. From cell 10 to 11 the way is
        // (0, -100), so it turns by -90 degrees. On the last cell going forward, the clamp makes
        // the way zero, and the arrow lies on the cell unturned.
        var way = PlaceOf(Math.Clamp(position + (isBack ? -1 : 1), 0, Cells - 1)) - PlaceOf(position);
        arrow_.Enabled = !isBack || position >= DiceBoardRules.FirstCellToGoBack;
        arrow_.Rect.AnchoredPosition = PlaceOf(position) + way / 2;
        arrow_.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, MathF.Atan2(way.Y, way.X));
    }

    /// <summary>Between two cells the token hops.</summary>
    public void SetPlayerPos(float position)
    {
        const float Hop = 22;
        // The whole part is the cell, the rest the way to the next one: 4.5 is midway between
        // cells 4 and 5, where the sine is 1 and the token stands 30 + 22 above the middle. At the
        // last cell PlaceOf(26) gives the start, but with a share of 0.
        int cell = (int)position;
        var at = Vector2.Lerp(PlaceOf(cell), PlaceOf(cell + 1), position - cell);
        ((UIRect)shadow_.Transform).AnchoredPosition = at + new Vector2(0, TokenFeet);
        ((UIRect)playerTrans_.Transform).AnchoredPosition = at + new Vector2(0, TokenLift + Hop * float.SinPi(position - cell));
    }

    /// <summary>
    /// Pips outside the die are clamped. The arrow is hidden as well, so it is gone during a roll
    /// and only Show brings it back.
    /// </summary>
    public void ShowFace(int pips)
    {
        (face_, arrow_.Enabled) = (Math.Clamp(pips, 1, DiceBoardRules.Faces), false);
        Looks.Show(dice_, PictureKinds.Goods.Of($"die_{face_}"));
    }

    /// <summary>The die bounces lower and lower, and those who watch rise on their toes.</summary>
    /// <param name="share">Of the time of a roll.</param>
    public void ShowRoll(float share)
    {
        const int FacesInARoll = 20, Bounces = 5;
        const float High = 44, Stretch = 10;
        // The faces pass in order and the last depends only on the share, not on a result; the
        // caller sets the result with ShowFace.
        ShowFace((int)(share * FacesInARoll) % DiceBoardRules.Faces + 1);
        // Five arcs, each lower as the share grows: at 0.1 the value is 0.9 and the die is 39.6
        // up, at 0.3 it is 0.7 and 30.8 up. At 1 it is 0, so the die ends at its place and
        // unturned.
        float up = MathF.Abs(float.SinPi(share * Bounces)) * (1 - share);
        ((UIRect)dice_.Transform).AnchoredPosition = new(0, DieUp + up * High);
        dice_.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, up * MathF.Sin(share * 31));
        // Half a beat lies between the watchers, so one is highest while the other is down.
        foreach (var (i, watcher) in watchers_.Index())
            Raise(watcher, MathF.Abs(float.SinPi(share * Bounces + i * 0.5f)) * Stretch * (1 - share));
    }

    /// <summary>Makes the watchers glad about what the die shows.</summary>
    public void ShowCheer(bool isOn)
    {
        foreach (var watcher in watchers_) watcher.Color = isOn ? ready : Color.White;
        foreach (var watcher in cheering_) watcher.Color = isOn ? Color.White : ready;
    }

    /// <param name="share">Of the time in which the die is looked at.</param>
    public void Cheer(float share)
    {
        const float High = 14;
        // The first watcher jumps twice and the second three times; at a share of 1 both are down
        // again.
        foreach (var (i, watcher) in cheering_.Index()) Raise(watcher, MathF.Abs(float.SinPi(share * (2 + i))) * High);
    }

    public void ShowWalking(bool isOn) => playerEffectObj_.Enabled = isOn;
    public void ShowRollingEffect(bool isOn) => dice_.Shine(isOn, GlintManager.eEffectTag.BlueMarbleRollingEffect);
    public void ShowArriveEffect(bool isOn) => playerTrans_.Shine(isOn, GlintManager.eEffectTag.BlueMarbleArriveEffect);
    public void ShowResetEffect() => dice_.Glow(true, GlintManager.eEffectTag.BlueMarbleResetEffect);

    /// <summary>
    /// Sets the height anew instead of adding to it, so repeated calls do not drift. The pivot's
    /// share of the height is added because the position is that of the pivot, while HostUp is
    /// meant for the lower edge: with a pivot of 0.5 it is -26 + 159 + up.
    /// </summary>
    private static void Raise(Image watcher, float up) =>
        watcher.Rect.AnchoredPosition = watcher.Rect.AnchoredPosition with { Y = HostUp + up + HostHeight * watcher.Rect.Pivot.Y };

    private static Box Watcher(out Image watcher, int i) =>
        i == 0
            ? Picture(out watcher).At(Alignment.LowerLeft, HostAside, HostUp, HostWidth, HostHeight)
            : Picture(out watcher).At(Alignment.LowerRight, -HostAside, HostUp, HostWidth, HostHeight);

    /// <summary>Clockwise from the upper left corner.</summary>
    private static Vector2 PlaceOf(int cell)
    {
        // Columns count from the left and rows from the top. Cell 12 is on the right side at (10,
        // 2), and cell 20 on the lower side at (3, 3).
        var (x, y) =
            cell <= conners[0] ? (cell, 0)
            : cell <= conners[1] ? (Across - 1, cell - conners[0])
            : cell <= conners[2] ? (conners[2] - cell, Down - 1)
            : (0, Cells - cell);
        // Moves the origin to the middle of the board and turns the rows round, as y grows
        // upwards: (10, 2) becomes (500, -50).
        return new Vector2(x - (Across - 1) / 2f, (Down - 1) / 2f - y) * Pitch;
    }
}

/// <summary>
/// One cell of the ring between its ends. Look stacks three pictures, a card, a surprise and a
/// pavement with something on it, and Init leaves just one of them visible.
/// </summary>
[Template("event/kor/event_dice01/event_dice01_slot")]
public class uEventPopup_BlueMarble_ItemSlot : Component, ILook
{
    /// <summary>
    /// A large and a small stone make 76 in each row, and the rows alternate, so the joints do not
    /// lie above each other.
    /// </summary>
    private const float SmallStone = 30, LargeStone = 46, StoneHeight = 24, SightSize = 84;

    /// <summary>What stands on the pavement.</summary>
    private static readonly string[] sights = ["well", "planter", "stall", "bench", "barrel", "lamp"];

    private static readonly Color paved = Color.Hex("E6C49C");
    private static readonly string[] colours = ["tile-ember", "tile-night", "tile-sun", "tile-rose", "card"];

    [Ui] private uItemCard itemSlot_;
    [Ui] private SceneObject surprise_, paving_, ground_;
    [Ui] private Image sight_;

    Box ILook.Look() => Plate(
        Widget(out itemSlot_).Size(72),
        Place(Surprise().At(Alignment.MiddleCenter, 0, 0, SightSize, SightSize)).Size(72).As(out surprise_).Hidden(),
        Place(
                Column(
                        Row(Stone(LargeStone), Stone(SmallStone)).Tight().Center(),
                        Row(Stone(SmallStone), Stone(LargeStone)).Tight().Center(),
                        Row(Stone(LargeStone), Stone(SmallStone)).Tight().Center()
                    )
                    .Tight()
                    .Inside(),
                Picture(out sight_).At(Alignment.MiddleCenter, 0, 5, SightSize, SightSize)
            )
            .Size(82)
            .As(out paving_)
            .Hidden()
    ).Size(90).As(out ground_);

    /// <summary>A cell whose prize is taken is a small place on the pavement of the square.</summary>
    public void Init(Qel.Shared.Reward? cell, int place)
    {
        // No cell, a count of 0 and an Id without a row in the table all end as null, and the slot
        // becomes pavement.
        var prize = cell is { Count: > 0 } ? ContentsShopTable.table_.FindData(cell.Id) : null;
        bool isGreat = prize?.ShopNum == DiceBoardRules.SpecialPrize;
        // The panel is switched off for pavement, so its name matters only when there is a prize.
        Looks.Panel(ground_, prize is null ? "inset" : isGreat ? "ready" : ColourOf(prize)).Enabled = prize is not null;
        surprise_.SetActive(prize?.ShopNum == DiceBoardRules.HiddenPrize);
        // The sight moves on by one place, and by two at each multiple of 4: places 3, 4 and 5
        // give sights 3, 5 and 0.
        paving_.SetActive(prize is null);
        // Neighbours differ.
        if (prize is null) Looks.Show(sight_, PictureKinds.Goods.Of(sights[(place + place / 4) % sights.Length]));
        // The surprise must have been set before this, as its state keeps the card, and with it
        // the hidden prize, from being shown.
        if (prize is null || surprise_.ActiveSelf) itemSlot_.SceneObject.SetActive(false);
        else itemSlot_.ShowReward(prize.ItemIndex, prize.ItemQuantity);
    }

    /// <summary>Fields with the same thing look alike.</summary>
    private static string ColourOf(ContentsShopTable prize)
    {
        // Hidden prizes share one tile, so that the colour does not tell what they are.
        if (prize.ShopNum == DiceBoardRules.HiddenPrize) return DiceBoard.Cell;
        var kinds = ContentsShopTable
            .table_.Values.Where(static other => other.eShopType == ShopType.BlueMarbleEvent)
            .Select(static other => other.ItemIndex)
            .Distinct()
            .Order()
            .ToList();
        // The kinds are sorted by item, so a colour does not depend on the order of the table.
        // With five colours, the sixth kind looks like the first. The item must be among those of
        // this shop, or IndexOf gives -1 and the lookup throws.
        return colours[kinds.IndexOf(prize.ItemIndex) % colours.Length];
    }

    private static Box Surprise()
    {
        var box = Picture(out var gift);
        Looks.Show(gift, PictureKinds.Goods.Of("surprise"));
        return box;
    }

    private static Box Stone(float width) => new Box("stone").On("dyed").Tint(paved).Width(width).Height(StoneHeight);
}
