/*
 * Lets the player put together an emblem from a list of cloths or symbols and a colour popup, with
 * a large preview beside it. Show starts the preview from Guild.instance.EditGuildImage, the draft
 * that editor, tiles and palette share. A pressed tile sends a Param through GuildEvent; the
 * editor changes its preview and writes the number back to the draft. Colour events take the same
 * way and also recolour the tiles. OnApplyEmblem then puts the emblem into the record of a guild
 * to be founded, or requests the change for an existing one, and Hide empties the draft.
 */
using Host;
using Qel.Consts;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Part = Qel.Shared.EmblemType;

/// <summary>Chooses cloth, symbol and colours for a new guild, or for the player's own.</summary>
[Template("uis/kor/lobby/guild_emblem_edit")]
public partial class uGuildEmblemEdit : uFrameBase, ILook
{
    /// <summary>
    /// The values are positions in toggles_. This nested enum hides the shared one of the same
    /// name, which is why that one is called Part here.
    /// </summary>
    public enum EmblemType { backGround, Symbol, Max }

    private const int TooPoor = 4257;
    /// <summary>
    /// The bearer's width follows from his height by 352 / 512: 330 gives about 227.
    /// </summary>
    private const float EmblemSize = 350, BearerHeight = 330, SheetWidth = 690;

    [Ui] private Transform emblemTransform_;
    [Ui] private List<Toggle> toggles_;
    [Ui] private Image priceIcon_, bearer_;
    [Ui] private QelText priceValue_;
    [Ui] private uGuildEmblemTypeList currentBase_;
    private uGuildEmblem? emblem_;

    /// <summary>
    /// Filled by the first Show; before that it is null despite its type.
    /// </summary>
    public uGuildEmblem Emblem => emblem_!;
    public uGuildEmblemTypeList EmblemList => currentBase_;

    /// <summary>
    /// Just the symbol's toggle is asked, so the cloth is the answer whenever that one is off.
    /// </summary>
    private Part Chosen => toggles_[(int)EmblemType.Symbol].IsOn ? Part.Symbol : Part.Background;

    // Somebody holds it up in the hall, and the parts lie on a sheet beside him.
    Box ILook.Look() => Row(
        Column(
                Place(
                        Radiance.At(70, 60, 620),
                        new Box("pole").On("board").At(Alignment.LowerCenter, 70, -20, 20, 420),
                        GuildLooks.Emblem(out emblemTransform_, EmblemSize).At(Alignment.UpperCenter, 70, -8, EmblemSize, EmblemSize),
                        ShopLooks.Shadow().At(Alignment.LowerCenter, -150, -22, 200, 46),
                        Picture(out bearer_).At(Alignment.LowerCenter, -150, -20, BearerHeight * 352 / 512, BearerHeight)
                    )
                    .Grow(),
                Buttons(Button(OnApplyEmblem).WithPrice(out priceValue_, out priceIcon_).Main())
            )
            .Gap(28)
            .Grow(),
        Column(
                Row(
                    Tabs(out toggles_, OnToggle, [Texts.EmblemGround, Texts.EmblemSign]).Grow(),
                    Button(OnEditColor).WithIcon("potion")
                ),
                Widget(out currentBase_).Grow()
            )
            .On("window")
            .Pad(18)
            .Width(SheetWidth)).WholePage();

    public override void Show()
    {
        Listen<GuildEvent>(OnGuildEvent);
        base.Show();
        // The price and its icon share a parent, and founding a guild has no price for the emblem
        // here, so the whole parent is hidden.
        priceValue_.Transform.Parent!.SceneObject.SetActive(Guild.instance.MyGuildRecord is not null);
        priceValue_.text = Utill.GetNumericString(GuildConst.GuildChangeEmblemCost);
        QelIcon.ShowItem(ItemCode.GuildGold, priceIcon_);
        // Whoever opens the window must have set the draft before this line.
        uGuildEmblem.Show(ref emblem_, emblemTransform_, Guild.instance.EditGuildImage);
        Looks.Show(bearer_, PictureKinds.Standing.Of(Qel.Logics.User.instance.Profile.Image));
        EmblemList.Show();
        // Set silently so that OnToggle doesn't run as well; the list is filled once, by the call
        // below.
        toggles_[(int)EmblemType.backGround].SetSilently(true);
        EmblemList.SetList(Chosen);
    }

    public override void Hide()
    {
        ListenNoMore();
        EmblemList.Hide();
        base.Hide();
        // Drops the draft, so an emblem that wasn't applied doesn't reach the next opening.
        Guild.instance.EditGuildImage = GuildImage.CreateEmptyGuildImage();
    }

    /// <summary>
    /// The popup receives the part as its opening parameter and dyes that one.
    /// </summary>
    public void OnEditColor() => UIManager.OpenUI(eUIType.lobby_GuildColorEditPopup, Chosen);

    public void OnApplyEmblem()
    {
        if (Guild.instance.MyGuildRecord is not { } guild)
        {
            // The number must be stored before the contents change, because Hide empties the
            // shared draft. The founding screen finds it in CreateGuildRecord.
            Guild.instance.CreateGuildRecord.Image = Emblem.Image;
            uGuild.ShowContents(uGuild.GuildContentsType.Create);
        }
        else if (guild.GuildGold < GuildConst.GuildChangeEmblemCost) Dialog.Note(TooPoor);
        else if (guild.Image != Emblem.Image) Guild.instance.RequestChangeGuildEmblem(Emblem.Image);
    }

    /// <summary>
    /// The index isn't needed, since Chosen reads the toggles themselves.
    /// </summary>
    private void OnToggle(int index) => EmblemList.SetList(Chosen);

    private void OnGuildEvent(GuildEvent message)
    {
        // Guild events without a Param have nothing to do with the draft and are passed over.
        if (message.param is not uGuildEmblem.Param choice) return;
        if (message.eventType == GuildEvent.EventType.EditEmblemColor) Emblem.Dye(choice);
        else if (choice.emblemType == Part.Background) Emblem.SetBackGround(choice.index);
        else if (choice.emblemType == Part.Symbol) Emblem.SetSymbol(choice.index);
        // Written back after each choice, because tiles and palette read the draft when they are
        // filled, for instance after a change of tab.
        Guild.instance.EditGuildImage = Emblem.Image;
    }
}

/// <summary>The cloths or the symbols, as keys of their table.</summary>
[Template("uis/kor/lobby/guildemblemtypelist")]
public partial class uGuildEmblemTypeList : uGuildListBase<uGuildEmblemTypeSlot, int>, ILook
{
    [Ui] private ToggleGroup toggleGroup_;

    Box ILook.Look() => Column(Lines()).As(out toggleGroup_);

    public void SetList(Part type)
    {
        // The trim follows the cloth and has no list of its own.
        if (type == Part.Outline) return;
        // Old marks go first; Fill then marks the tile that matches the draft.
        toggleGroup_.TurnAllOff();
        List(type == Part.Symbol ? Guild.instance.SymbolEmblemList : Guild.instance.BackGroundEmblemList);
    }

    /// <summary>
    /// The part is a key of GuildEmblemTable, while the index is its place in the list. The emblem
    /// stores the place, so the order of the list matters.
    /// </summary>
    protected override void Fill(uGuildEmblemTypeSlot slot, int part, int index)
    {
        slot.Toggle.Group = toggleGroup_;
        slot.Init(part, index);
    }
}

[Template("uis/kor/lobby/guildemblemtypeslot")]
public class uGuildEmblemTypeSlot : QelUIScenelet, ILook, IFillsLines
{
    private const float Side = 82;

    [Ui] private Image symbolIcon_, backgrondIcon_, outLineIcon_;
    [Ui] private SceneObject symbolObj_, backGroundObj_;
    [Ui] private Toggle toggle_;
    private GuildEmblemTable? guildEmblemTable_;
    private int index_;

    public Toggle Toggle => toggle_;

    /// <summary>
    /// Symbol and cloth share one plate, and Init shows one of them. The symbol's picture is 1.5 *
    /// 82 = 123 wide, the cloth's 82.
    /// </summary>
    Box ILook.Look() => Plate(Layers(
        Picture(out symbolIcon_, size: 1.5f * Side).As(out symbolObj_),
        Picture(out backgrondIcon_, size: Side).Over(Picture(out outLineIcon_, size: Side)).As(out backGroundObj_)).Size(Side))
        .Width(128).Height(104).Choice(out toggle_, OnToggle);

    public void Init(int tableIndex, int index)
    {
        (guildEmblemTable_, index_) = (GuildEmblemTable.GetData(tableIndex), index);
        // The table row decides what the tile shows, so the caller doesn't have to say which list
        // it fills.
        bool isSymbol = guildEmblemTable_.eFlagType == Part.Symbol;
        GuildImage worn = default;
        worn.SetGuildImage(Guild.instance.EditGuildImage);
        symbolObj_.SetActive(isSymbol);
        backGroundObj_.SetActive(!isSymbol);
        QelIcon?.GetIcon(uGuildEmblem.guildEmblemFolder_, guildEmblemTable_.Icon, isSymbol ? symbolIcon_ : backgrondIcon_);
        // The trim is looked up by the cloth's own place, as in uGuildEmblem, so the tile looks
        // like the finished emblem.
        if (!isSymbol) uGuildEmblem.Draw(QelIcon, Guild.instance.OutLineEmblemList, index, outLineIcon_);
        (symbolIcon_.Color, backgrondIcon_.Color) = (uGuildEmblem.ColorOf(worn.SymbolColor), uGuildEmblem.ColorOf(worn.BackGroundColor));
        // Silent, because a mark set while filling must not be sent as a new choice. With
        // BackGroundType 2 the third cloth is marked.
        toggle_.SetSilently(index == (isSymbol ? worn.SymbolType : worn.BackGroundType));
    }

    public void OnToggle(bool isOn)
    {
        // Being switched off says nothing, so changing from one tile to another sends one choice.
        // Before Init there is no row to tell of.
        if (isOn && guildEmblemTable_ is { } row) uGuildEmblem.Param.Tell(GuildEvent.EventType.EditEmblem, row.eFlagType, index_);
    }

    /// <summary>
    /// A disabled tile misses colour changes, but Init takes the current colours from the draft.
    /// </summary>
    protected override void OnEnabled() => Listen<GuildEvent>(OnGuildEvent);

    protected override void OnDisabled() => ListenNoMore();

    private void OnGuildEvent(GuildEvent message)
    {
        if (message is { eventType: GuildEvent.EventType.EditEmblemColor, param: uGuildEmblem.Param choice })
            (choice.emblemType == Part.Symbol ? symbolIcon_ : backgrondIcon_).Color = uGuildEmblem.ColorOf(choice.color);
    }
}
