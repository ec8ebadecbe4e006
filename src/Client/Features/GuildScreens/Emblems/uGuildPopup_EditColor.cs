/*
 * Offers the palette for one part of the emblem draft in Guild.instance.EditGuildImage. OnOpenUI
 * takes the part, and OnShowUI draws the preview, fills the swatches and marks the worn colour. A
 * pressed swatch sends an EditEmblemColor event; the popup hears it itself, dyes its preview and
 * writes the number back to the draft. There is no cancelling: confirming just closes, since the
 * colour is already in the draft.
 */
using System.Collections;
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The palette for the cloth or the symbol of the emblem in the editor.</summary>
[Template("uis/kor/lobby/guild_color_edit"), Window(eUIType.lobby_GuildColorEditPopup)]
public partial class uGuildPopup_EditColor : GuildPopup, ILook
{
    /// <summary>
    /// Swatches per row; the last row is shorter if the number of colours isn't a multiple of 12.
    /// </summary>
    private const int Hues = 12;

    [Ui] private Transform emblemTransform_;
    [Ui] private ToggleGroup toggleGroup_;
    [Ui] private List<uGuildColorSlot> palleteList_;
    private uGuildEmblem? emblem_;
    private EmblemType emblemType_ = EmblemType.Outline;

    Box ILook.Look() => Popup(PopupSize.Wide, Title("uGuildEmblemEdit.OnEditColor"), OnClose,
        Row(
            Row(GuildLooks.Emblem(out emblemTransform_, 280))
                .Center()
                .On("well")
                .BeforeHall(Looks.Undimmed, PictureKinds.TallLandmark)
                .Width(310),
            Panel([
                    .. Several(out palleteList_, GuildRules.EmblemColors)
                        .Chunk(Hues)
                        .Select(static shades => Row(shades).Gap(2).Center()),
                ])
                .Gap(8)
                .As(out toggleGroup_)
        ),
        Buttons(Button(OnClose, "Kit.Confirm").Main()));

    public override IEnumerator OnOpenUI(object? param)
    {
        // Kept in a field because the swatches are filled later, in OnShowUI. A parameter of
        // another type leaves the former part in place.
        if (param is EmblemType part) emblemType_ = part;
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Show must come first: it unpacks the draft, and the swatches compare themselves with the
        // result.
        var worn = uGuildEmblem.Show(ref emblem_, emblemTransform_, Guild.instance.EditGuildImage).GuildImage;
        toggleGroup_.TurnAllOff();
        foreach (var (index, slot) in palleteList_.Index())
        {
            slot.Init(index, toggleGroup_);
            slot.Refresh(emblemType_, worn);
        }
        Listen<GuildEvent>(OnGuildEvent);
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    private void OnGuildEvent(GuildEvent message)
    {
        if (message is not { eventType: GuildEvent.EventType.EditEmblemColor, param: uGuildEmblem.Param choice }) return;
        emblem_!.Dye(choice);
        // The draft takes the number of the whole emblem, so the other part and its colour are
        // carried along unchanged.
        Guild.instance.EditGuildImage = emblem_.Image;
    }
}

public class uGuildColorSlot : QelScenelet, ILook
{
    [Ui] private Image image_;
    [Ui] private Toggle toggle_;
    private int index_;
    private EmblemType emblemType_ = EmblemType.Outline;

    Box ILook.Look() =>
        Plate(
                new Box("colour") { FillsWidth = true, FillsHeight = true }
                    .On("paint")
                    .As(out image_)
            )
            .Pad(5)
            .Width(46)
            .Height(64)
            .Choice(out toggle_, OnToggle, Picture("check", 30));

    /// <summary>
    /// The place in the palette is also the colour's number. Refresh compares it, so Init must run
    /// first.
    /// </summary>
    public void Init(int index, ToggleGroup palette) =>
        (index_, image_.Color, toggle_.Group) = (index, uGuildEmblem.ColorOf(index), palette);

    public void Refresh(EmblemType type, GuildImage worn)
    {
        emblemType_ = type;
        // With Outline no mark is touched. For a symbol with SymbolColor 5, the swatch with index
        // 5 is switched on and the others off, without sending a choice.
        if (type != EmblemType.Outline)
            toggle_.SetSilently(index_ == (type == EmblemType.Symbol ? worn.SymbolColor : worn.BackGroundColor));
    }

    public void OnToggle(bool isOn)
    {
        // A swatch that loses its mark stays silent, so one press sends one colour.
        if (isOn) uGuildEmblem.Param.Tell(GuildEvent.EventType.EditEmblemColor, emblemType_, color: index_);
    }
}
