/*
 * Shows the things a trade has brought, on a table with a title and a text. Open asks the
 * UIManager for the window and calls Show on it. Show clears what was there, then puts one thing
 * on the table per line through ShowHero or ShowThing and lets it shine. The glints are kept in
 * titleEffect_ and itemEffects_, which ClearEffects empties before a refill and when the window is
 * disabled.
 */
using Host;
using Qel.Events.Trade;
using Qel.Shared;
using static GlintManager;
using static Kit;

/// <summary>What a trade has brought the player.</summary>
[Template("uis/kor/lobby/popup_trade_message"), Window(eUIType.lobby_Market_Popup, UILoadInfo.ParamFlag.multi)]
public partial class uMarket_Popup : UIBase, ILook
{
    private const float SceneHeight = 336, CardSize = 190, TableHeight = 96, BesideHero = 1.36f;
    /// <summary>
    /// The width follows from the height at a ratio of 704 to 640, so 272 high gives 299.2 wide.
    /// </summary>
    private const float PersonHeight = 272, PersonWidth = PersonHeight * 704 / 640;
    private const int MostBesideValuer = 2;

    [Ui] private QelText title_, desc_;
    [Ui] private Transform gridRectTransform_;
    [Ui] private SceneObject valuer_, trader_;

    private ZORGlint? titleEffect_;
    /// <summary>
    /// Has one slot per traded line, at the same index. Shine fills the slots by reference, and
    /// ClearEffects goes through them.
    /// </summary>
    private ZORGlint?[] itemEffects_ = [];

    Box ILook.Look() => ResultSheet(Title(out title_), OnVerify,
        Paragraph(out desc_).Sized(Letters.Large).Center(),
        Layers(
                Place(
                    ShopLooks.Rays(620, 0.7f),
                    Behind(MarketWidgets.Valuer, "proud", Alignment.LowerLeft).As(out valuer_),
                    Behind(MarketWidgets.Trader, "glad", Alignment.LowerRight).As(out trader_)
                ),
                ShopLooks.Table(out gridRectTransform_, CardSize, above: 136, front: TableHeight)
            )
            .On("well")
            .As(out RectMask _)
            .Before(MarketWidgets.Scales, Looks.Undimmed, PictureKinds.LandmarkOverCards)
            .Height(SceneHeight));

    /// <summary>Somebody at one end of the table, while things leave him room there.</summary>
    private static Box Behind(string who, string pose, Alignment corner)
    {
        // Beyond is mirrored, -38 at the left corner and 38 at the right, while Foot is the same
        // for both.
        const float Beyond = 38, Foot = 44;
        var person = Picture(out var figure, name: "person")
            .At(corner, corner == Alignment.LowerLeft ? -Beyond : Beyond, Foot, PersonWidth, PersonHeight);
        Looks.Show(figure, PictureKinds.WholePresenter.Of(pose, who));
        figure.Color = MarketWidgets.SoftLight;
        return person;
    }

    /// <summary>
    /// The window arrives in a callback and may be null, in which case nothing is shown.
    /// </summary>
    public static void Open(int title, int desc, List<TradedThing> lines) =>
        UIManager.OpenUI<uMarket_Popup>(
            eUIType.lobby_Market_Popup,
            popup =>
            {
                if (popup != null)
                    popup.Show(title, desc, lines);
            }
        );

    public void OnVerify() => UIManager.CloseUI(this);
    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    protected override void OnDisabled() => ClearEffects();

    private void ClearEffects()
    {
        ClearGlint(ref titleEffect_);
        // Goes by reference over the span, so ClearGlint works on the slots of the array and not
        // on copies. Before the first Show the array is empty and the loop does nothing.
        foreach (ref var effect in itemEffects_.AsSpan()) ClearGlint(ref effect);
    }

    private void Show(int title, int desc, List<TradedThing> lines)
    {
        title_.SetSystemString(title);
        // A desc of 0 stands for no text and isn't looked up.
        desc_.text = desc == 0 ? "" : desc.zorSystemString();
        // Has to come before the new array, or the handles of the old glints would be lost and
        // nothing could clear them.
        ClearEffects();
        itemEffects_ = new ZORGlint?[lines.Count];
        gridRectTransform_.DestroyChildren();
        // One or two things leave room for both people; from three on both are hidden. The trader
        // also goes when any line is a hero.
        valuer_.SetActive(lines.Count <= MostBesideValuer);
        // Beside a hero lies his card.
        trader_.SetActive(lines.Count <= MostBesideValuer && lines.TrueForAll(static line => line.Type != eExchangeType.Hero));
        foreach (var (place, line) in lines.Index())
        {
            bool isHero = line.Type == eExchangeType.Hero;
            var shown = isHero ? ShowHero(line.Id) : ShowThing(line);
            // A thing that lies alone is enlarged. A hero is left out, as ShowHero has already
            // made him tall.
            if (lines.Count == 1 && !isHero) shown.GetComponent<uPackageItem_Goods>()!.BeLarge();
            shown.Shine(ref itemEffects_[place], eEffectTag.ItemRewardEffect2, !isHero);
        }
        title_.Transform.Shine(ref titleEffect_, eEffectTag.ItemRewardEffect2Title);
        QelUISoundPlayer.PlaySound(eUISound.UIOpen_Reward, false);
    }

    /// <summary>Shows a hero from head to foot, with his stars and his level on a small card.</summary>
    private Transform ShowHero(long hero)
    {
        // line.Id is here the id of a hero the game logic knows, not an index into the unit table.
        // If he isn't found, his place is hidden but still returned, so Show has a transform for
        // the glint.
        var place = PlaceOnTable();
        if (Qel.Logics.Hero.instance.GetHero(hero)?.UnitTable is { } unit)
        {
            // Show takes an item index first and a unit index second; the one that doesn't apply
            // is 0, as in ShowThing.
            place.Show(0, unit.Index, 1, "");
            place.BeTall();
            uItemCardFunc.InitHero(CardOver(place, BesideHero), heroId: hero, false);
        }
        else place.SceneObject.SetActive(false);
        return place.Transform;
    }

    private uPackageItem_Goods PlaceOnTable() =>
        Templates.Get<uPackageItem_Goods>().Copy(gridRectTransform_.SceneObject).GetComponent<uPackageItem_Goods>()!;

    /// <summary>Large and with its name; money has neither stars nor a tier, so it needs no card.</summary>
    private Transform ShowThing(TradedThing line)
    {
        // For a generic item the id is its index in the item table, hence the cast. For equipment
        // it names a single piece, which is looked up to learn its ItemIndex. A piece that isn't
        // found has its place hidden.
        var thing = PlaceOnTable();
        if (line.Type == eExchangeType.GenericItem)
        {
            thing.Show((int)line.Id, 0, line.Count, Utill.GetNumericString(line.Count));
            if (!Qel.Helpers.ItemHelper.IsResourceItem((int)line.Id)) uItemCardFunc.InitItem(CardOver(thing), (int)line.Id, 0);
        }
        else if (Qel.Logics.Item.instance.GetEquipItem(line.Id) is { } piece)
        {
            thing.Show(piece.ItemIndex, 0, 1, "");
            uItemCardFunc.InitEquipItem(CardOver(thing), piece);
        }
        else thing.SceneObject.SetActive(false);
        return thing.Transform;
    }

    /// <summary>A card in the upper corner of the large picture, which rises above its place on the table.</summary>
    /// <param name="aside">Further to the right, as a share of the place's width.</param>
    private static uItemCard CardOver(uPackageItem_Goods thing, float aside = 0)
    {
        // The anchors are shares of the parent and the offsets are zero, so the card grows with
        // its place. With aside 0 it spans -0.05 to 0.35 across and 0.95 to 1.35 up; BesideHero
        // moves it to 1.31 to 1.71, past the right edge.
        var corner = new SceneObject("card", thing.SceneObject, ui: true);
        (corner.Rect.AnchorMin, corner.Rect.AnchorMax) = (new(aside - 0.05f, 0.95f), new(aside + 0.35f, 1.35f));
        (corner.Rect.OffsetMin, corner.Rect.OffsetMax) = (default, default);
        return uItemCard.CreateUI(corner.Transform, uItemCard.Size.Small)!;
    }
}
