/*
 * Shows what a chained craft takes and makes, and sends it once the player agrees. A subclass
 * works out the costs, the gold and the request and hands them to Show, which fills the stands and
 * keeps the costs and the request for later. While the popup is open, news of the user or of items
 * makes it judge again whether the craft is possible. OnConfirm applies the same tests, then asks,
 * sends the request and has the popup closed through OnCancel.
 */
using System.Runtime.CompilerServices;
using Host;
using Qel.Helpers;
using Qel.Events.Item;
using Qel.Shared;
using QelNotify;
using static Kit;
using ItemLogic = Qel.Logics.Item;

/// <summary>Offers to make a missing material from others, in one chained craft.</summary>
public abstract class AutoFillPopup : UIBase, ILook
{
    private const int Question = 1051012, ShortOutOfText = 969;
    /// <summary>
    /// The stands are made once, in Look, and Show hides or fills them; costs beyond these numbers
    /// get no stand.
    /// </summary>
    private const int MostTaken = 5, MostMade = 2;
    private const float SceneHeight = 330, Rim = 8, ButtonWidth = 300, SignFoot = ItemOnStand.Foot + 62;

    /// <summary>Who makes it.</summary>
    protected abstract WorkScene.Trade Trade { get; }

    [Ui] protected List<ItemOnStand> materials_;
    [Ui] protected List<CraftResult> results_;
    [Ui] protected PriceTag price_;
    [Ui] private SceneObject[] pluses_, resultPluses_;
    [Ui] private ToggleBG makeLook_;
    /// <summary>
    /// Empty until Show, so news that arrives earlier finds nothing lacking.
    /// </summary>
    private Cost[] taken_ = [];
    private RequestComposeInfo requestInfo_;

    /// <summary>What the player hears while materials are short.</summary>
    protected abstract int ShortageText { get; }

    private bool LacksMaterials => taken_.Index().Any(taken => IsMissing(taken.Index));

    Box ILook.Look()
    {
        var things = Row(
                Side("AutoFillPopup.takes", Several(out materials_, MostTaken), out pluses_),
                Sign("next", 52),
                Side("AutoFillPopup.makes", Several(out results_, MostMade), out resultPluses_)
            )
            .Aligned(Alignment.LowerCenter)
            .Pad(10, Rim);
        var popup = Popup(
            PopupSize.Medium,
            Title("AutoFillPopup.title"),
            OnCancel,
            WorkScene.Behind(Layers(things), Trade).Height(SceneHeight),
            Buttons(CostButton(out price_, OnConfirm, "AutoFillPopup.make").Dimmable(out makeLook_).Width(ButtonWidth))
        );
        RoomBackdrop.Around(WorkScene.PlaceOf(Trade), Color.White);
        return popup;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Gold and items can change while the popup is open, which may make the craft possible or
        // impossible.
        Listen<UserInforefresh>(_ => ShowWhetherPossible());
        Listen<ItemEvent>(_ => ShowWhetherPossible());
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    protected void Show(IEnumerable<Cost> taken, IEnumerable<Cost> made, long gold, RequestComposeInfo request)
    {
        // Copied into arrays because the sequences may be lazy, and each is counted and indexed
        // several times.
        Cost[] from = [.. taken], to = [.. made];
        // Must be set before the loop, where IsMissing reads it.
        taken_ = from;
        for (int i = 0; i < materials_.Count; i++)
        {
            bool isTaken = i < from.Length;
            long held = isTaken ? GrowthCards.Held(from[i].Code) : 0;
            // The text shows held and needed amounts, with the shortage wording when IsMissing
            // says so. A stand without a material gets null and an empty text.
            materials_[i].Show(
                isTaken ? ItemTable.GetData(from[i].Code) : null,
                isTaken ? string.Format(
                    IsMissing(i) ? ShortOutOfText.zorSystemString() : "{0}/{1}",
                    Utill.GetNumericString(held),
                    Utill.GetNumericString(from[i].Count)
                ) : "",
                isTaken && held >= from[i].Count
            );
            materials_[i].Shrink(from.Length);
            // Sign i - 1 stands before thing i, so it shows only with that thing: three materials
            // leave two signs.
            if (i > 0) pluses_[i - 1].SetActive(isTaken);
        }
        for (int i = 0; i < results_.Count; i++)
        {
            bool isMade = i < to.Length;
            results_[i].Show(isMade ? ItemTable.GetData(to[i].Code) : null, isMade ? Utill.GetNumericString(to[i].Count) : "");
            if (i > 0) resultPluses_[i - 1].SetActive(isMade);
        }
        price_.Show(eResrouceType.Gold, gold);
        requestInfo_ = request;
        // Comes last, as it reads both the costs and the price set above.
        ShowWhetherPossible();
    }

    /// <summary>Whether the craft makes on its way what the player lacks of a material.</summary>
    protected virtual bool IsMadeOnTheWay(int place) => false;

    /// <summary>
    /// Compares with what is held at this moment, not with the amounts that Show wrote on the
    /// stands. Holding exactly the needed count is enough.
    /// </summary>
    private bool IsMissing(int place) => !IsMadeOnTheWay(place) && GrowthCards.Held(taken_[place].Code) < taken_[place].Count;

    private void ShowWhetherPossible() => makeLook_.OnToggle(!LacksMaterials && !price_.IsShort);

    /// <summary>What it is, above its things with a sign between them.</summary>
    private static Box Side(
        Words title,
        Box[] things,
        out SceneObject[] pluses,
        [CallerArgumentExpression(nameof(pluses))] string name = ""
    )
    {
        // One sign fewer than things, so five stands get four. The name passes on what the caller
        // wrote for pluses, which differs between the two sides.
        var signs = Several(out pluses, things.Length - 1, static (out plus, _) => Sign("plus", 30).As(out plus), name);
        // The index starts at 0 after the skip, so the order is thing 0, sign 0, thing 1, sign 1,
        // thing 2.
        var line = Row([things[0], .. things.Skip(1).SelectMany((thing, i) => new[] { signs[i], thing })]);
        return Column(
                Row(Row(Heading(title)).On("tooltip").Pad(18, 2).Hug()).Center(),
                Space(),
                line.Aligned(Alignment.LowerCenter).Tight().Hug()
            )
            .Tight()
            .Center()
            .Hug()
            .Height(SceneHeight - 2 * Rim);
    }

    /// <summary>
    /// The row is aligned at its lower edge, so the blank foot lifts the sign to the height of the
    /// things.
    /// </summary>
    private static Box Sign(string icon, float size) =>
        Column(Picture(icon, size), new Box("foot").Height(SignFoot)).Flush().Center().Hug();

    public void OnCancel() => UIManager.CloseUI(this);

    public void OnConfirm()
    {
        // The dimmed button still answers, with the reason. Materials are named first when gold is
        // short as well.
        if (LacksMaterials) Dialog.Note(ShortageText);
        else if (price_.IsShort) Dialog.Note(Texts.NoGold);
        else Dialog.Ask(Question, () => ItemLogic.instance.RequestItemAssembly(requestInfo_, OnCancel));
    }
}
