/*
 * Edits the emblem in one popup, with a tab each for cloth and symbol and the matching palette
 * below the parts. Init loads the emblem of the player's guild, or of the one being founded, into
 * the preview and into Guild.instance.EditGuildImage, from which the tiles take their marks and
 * colours. Tiles and swatches send their choices through GuildEvent; OnGuildEvent changes the
 * preview and writes it back to that draft. OnConfirm has the cost checked first, then
 * EditEmblemComplete of the preview asks for the price or, without a guild, announces the emblem.
 * Closing empties the draft.
 */
using Host;
using Qel.Consts;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>An older form of the emblem editor, to which no screen leads.</summary>
[Template("uis/kor/lobby/guildpopup_emblem"), Window(eUIType.lobby_GuildPopup_Emblem)]
public partial class uGuildPopup_emblem : GuildPopup, ILook
{
    private const int Hues = 12;
    /// <summary>
    /// A full row of swatches takes 12 * 63 + 11 * 3 = 789, before the padding of the panel.
    /// </summary>
    private const float SwatchWidth = 63, SwatchHeight = 44, PreviewWidth = 290;

    /// <summary>
    /// The order is that of the tabs, pages and lists: position 0 is the cloth, 1 the symbol. A new
    /// part needs its place in all of them, and a palette too.
    /// </summary>
    private static readonly EmblemType[] parts = [EmblemType.Background, EmblemType.Symbol];

    [Ui] private List<Toggle> tabs_;
    [Ui] private List<SceneObject> pages_;
    [Ui] private QelText cost_;
    [Ui] private Transform emblemTransform_;
    [Ui] private List<uGuildEmblemTypeList> typeList_;
    [Ui] private List<uGuildColorSlot> clothColours_, signColours_;
    [Ui] private ToggleGroup clothPalette_, signPalette_;
    [Ui] private SceneObject price_;
    [Ui] private Image priceIcon_;
    private uGuildEmblem? emblem_;

    Box ILook.Look()
    {
        // Lists and palettes are made before the popup, because each page picks its own pair by
        // index.
        var lists = Several(out typeList_, parts.Length);
        Box[] palettes =
        [
            Palette(Several(out clothColours_, GuildRules.EmblemColors)).As(out clothPalette_),
            Palette(Several(out signColours_, GuildRules.EmblemColors)).As(out signPalette_),
        ];
        return Popup(
            PopupSize.Full,
            Title(Texts.ChangeEmblem),
            OnClose,
            Row(
                    Column(
                            Row(GuildLooks.Emblem(out emblemTransform_, 232))
                                .Center()
                                .On("well")
                                .BeforeHall(Looks.Undimmed, PictureKinds.TallLandmark)
                                .Grow(),
                            Row(Picture(out priceIcon_, size: 28), Value(out cost_)).Center().As(out price_),
                            Button(OnConfirm, "Kit.Confirm").Main().Height(58)
                        )
                        .Width(PreviewWidth),
                    Column(
                        Tabs(out tabs_, OnTab, [Texts.EmblemGround, Texts.EmblemSign]),
                        Layers(Several(out pages_, parts.Length, (out page, i) => Column(lists[i].Grow(), palettes[i]).As(out page))).Grow()
                    )
                )
                .Grow()
        ).WithPopupScene(GuildHall.Bannermen);
    }

    /// <summary>A column for each hue, from pale to dark. Each colour is as large as a thumb.</summary>
    private static Box Palette(Box[] colours) =>
        Panel([.. colours.Chunk(Hues).Select(static shades => Row([.. shades.Select(Swatch)]).Gap(3).Center())]).Gap(3).Pad(10);

    private static Box Swatch(Box colour) => colour.Width(SwatchWidth).Height(SwatchHeight);

    public override void OnShowUI()
    {
        base.OnShowUI();
        typeList_.ForEach(static list => list.Show());
        // Must run before OnTab, which fills tiles that read the draft set here.
        Init();
        // Silent, since OnTab is called directly below and would otherwise fill the list twice.
        tabs_[0].SetSilently(true);
        OnTab(0);
        Listen<GuildEvent>(OnGuildEvent);
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        typeList_.ForEach(static list => list.Hide());
        // The draft is shared with the other editor, so it is emptied when this one closes.
        Guild.instance.EditGuildImage = GuildImage.CreateEmptyGuildImage();
        base.OnHideUI();
    }

    /// <summary>
    /// The check answers through ConfirmAction, so nothing is sent from here.
    /// </summary>
    public void OnConfirm() => Guild.instance.CheckChangeEmblemCost(ConfirmAction);

    private void OnTab(int tab)
    {
        // The pages lie over each other, so all but the chosen one are switched off.
        foreach (var (i, page) in pages_.Index()) page.SetActive(i == tab);
        // Filled anew at each change of tab, so the marks and colours follow the current draft.
        typeList_[tab].SetList(parts[tab]);
    }

    private void OnGuildEvent(GuildEvent message)
    {
        // Past this line the event has a Param. Colours go to Dye, EditEmblem sets a part, and
        // other kinds leave before the draft is written.
        if (message.param is not uGuildEmblem.Param choice) return;
        if (message.eventType == GuildEvent.EventType.EditEmblemColor) emblem_!.Dye(choice);
        else if (message.eventType != GuildEvent.EventType.EditEmblem) return;
        else if (choice.emblemType == EmblemType.Symbol) emblem_!.SetSymbol(choice.index);
        else emblem_!.SetBackGround(choice.index);
        Guild.instance.EditGuildImage = emblem_!.Image;
    }

    private void ConfirmAction(bool canPay)
    {
        // EditEmblemComplete still asks the player before it requests a change for an existing
        // guild.
        if (canPay) emblem_!.EditEmblemComplete();
        else ContentHelper.NeedMoreResources(eResrouceType.Gold);
    }

    private void Init()
    {
        var own = Guild.instance.MyGuildRecord;
        // Without a guild the record of the one being founded gives the emblem, so an earlier
        // choice comes back.
        var worn = uGuildEmblem.Show(ref emblem_, emblemTransform_, (own ?? Guild.instance.CreateGuildRecord).Image).GuildImage;
        // The parts are shown in its colours.
        Guild.instance.EditGuildImage = worn.Image;
        // Each palette is tied to its part for good, unlike the colour popup, where one palette
        // serves both.
        ShowColours(clothColours_, clothPalette_, EmblemType.Background, worn);
        ShowColours(signColours_, signPalette_, EmblemType.Symbol, worn);
        // An emblem for a guild that isn't founded yet shows no price.
        price_.SetActive(own is not null);
        Icon.ShowItem(ItemCode.Gold, priceIcon_);
        cost_.text = Utill.ColorCheckAtResource(eResrouceType.Gold, GuildConst.GuildChangeEmblemCost);
    }

    private static void ShowColours(List<uGuildColorSlot> colours, ToggleGroup palette, EmblemType part, GuildImage worn)
    {
        // Cleared before the loop, so that no mark of an earlier emblem remains beside the new
        // one.
        palette.TurnAllOff();
        foreach (var (index, slot) in colours.Index())
        {
            // Refresh compares the index that Init sets, so the two can't be swapped.
            slot.Init(index, palette);
            slot.Refresh(part, worn);
        }
    }
}
