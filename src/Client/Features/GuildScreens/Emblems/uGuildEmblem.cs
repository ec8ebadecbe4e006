/*
 * Draws a guild emblem as three layered pictures and keeps the choice behind them in guildImage_,
 * whose Image number is what the editors store and send. Show makes the view once, then runs Init,
 * which unpacks the number and hands its parts to the setters. The setters for cloth, symbol and
 * colours store an index and redraw in one step, so value and picture stay together. The part
 * lists come from Guild.instance and the colours from PaletteColorConfig, so both must be filled
 * before an emblem is shown. Param carries a choice from a tile or swatch to the open editors
 * through GuildEvent.
 */
using DesignConfig;
using Host;
using Qel.Consts;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>A guild's emblem: a dyed cloth in its trim, with a dyed symbol on it. It fills whatever holds it.</summary>
[Template("uis/kor/lobby/guildemblem")]
public partial class uGuildEmblem : QelUIScenelet, ILook
{
    /// <summary>A part or a colour that was chosen in the editor.</summary>
    public class Param : QelDataPool<Param>
    {
        public EmblemType emblemType;
        public byte index, color;

        public static void Tell(GuildEvent.EventType change, EmblemType part, int index = 0, int color = 0)
        {
            // The object is borrowed from the pool and goes back right after the event, so a
            // listener must copy what it needs and not keep the reference. Index and colour must
            // fit a byte.
            var param = Pop();
            (param.emblemType, param.index, param.color) = (part, (byte)index, (byte)color);
            GuildEvent.OnGuildEvent(change, param);
            param.PushSelf();
        }

        /// <summary>
        /// Outline stands for no choice here: Dye ignores it, so a reset object colours nothing.
        /// </summary>
        protected override void OnReset() => (emblemType, index, color) = (EmblemType.Outline, 0, 0);
    }

    public const string guildEmblemFolder_ = "guildemblem";

    private const int ChangeQuestion = 4122;

    [Ui] private Image outline_, background_, symbol_;
    private GuildImage guildImage_;

    public uGuildEmblem() => guildImage_.SetEmpty();

    public int Image => guildImage_.Image;
    public GuildImage GuildImage => guildImage_;
    /// <summary>
    /// A negative number means no emblem; 0 counts as a real one.
    /// </summary>
    public bool Empty => Image < 0;

    Box ILook.Look()
    {
        var emblem = new Box("emblem").Size(96);
        // The order is cloth, trim, symbol, so that later layers lie over earlier ones.
        foreach (var layer in new[] { Picture(out background_), Picture(out outline_), Picture(out symbol_) })
            layer.Element.Fill(emblem.Element);
        // Even the widest symbol stays within the trim.
        symbol_.Transform.LocalScale = new(0.8f);
        return emblem;
    }

    /// <summary>Shows an emblem in its holder, making the view at first.</summary>
    public static uGuildEmblem Show(ref uGuildEmblem? view, Transform holder, int image)
    {
        // The caller keeps the view through the ref, so later calls skip this branch and just
        // redraw with the new number.
        if (view == null)
        {
            view = UIManager.CreateUIObject<uGuildEmblem>(holder)!;
            view.SceneObject.Fill(holder.SceneObject);
        }
        view.Init(image);
        return view;
    }

    /// <summary>
    /// An index outside the palette gives the default colour instead of an exception.
    /// </summary>
    public static Color ColorOf(int index) => PaletteColorConfig.Config.ColorInfos.ElementAtOrDefault(index);

    /// <summary>
    /// The index is a position in the list, and the list holds keys of GuildEmblemTable. An index
    /// past the end looks up key 0. Without icons nothing is drawn.
    /// </summary>
    public static void Draw(Qel.Icon? icons, List<int> parts, int index, Image into) =>
        icons?.GetIcon(guildEmblemFolder_, GuildEmblemTable.GetData(parts.ElementAtOrDefault(index)).Icon, into);

    /// <summary>
    /// Empties the value but leaves the pictures as they are.
    /// </summary>
    public void Init() => guildImage_.SetEmpty();

    public void Init(int image)
    {
        guildImage_.SetGuildImage(image);
        Init(guildImage_);
    }

    public void Init(GuildImage image)
    {
        guildImage_ = image;
        SetSymbol(image);
        SetBackGround(image);
    }

    public void InitRandomSetting() => Init(GuildImage.CreateRandomGuildImage());

    public void SetBackGround(GuildImage image)
    {
        SetBackGround(image.BackGroundType);
        SetBackGroundColor(image.BackGroundColor);
    }

    public void SetSymbol(GuildImage image)
    {
        SetSymbol(image.SymbolType);
        SetSymbolColor(image.SymbolColor);
    }

    public void SetBackGround(byte index)
    {
        // The assignment inside the call stores the index and passes it on. The trim has no index
        // of its own: cloth 3 also takes entry 3 of the outline list.
        Draw(QelIcon, Guild.instance.BackGroundEmblemList, guildImage_.BackGroundType = index, background_);
        SetOutLine(index);
    }

    public void SetOutLine(byte index) => Draw(QelIcon, Guild.instance.OutLineEmblemList, index, outline_);
    public void SetSymbol(byte index) => Draw(QelIcon, Guild.instance.SymbolEmblemList, guildImage_.SymbolType = index, symbol_);
    public void SetBackGroundColor(byte index) => background_.Color = ColorOf(guildImage_.BackGroundColor = index);
    public void SetSymbolColor(byte index) => symbol_.Color = ColorOf(guildImage_.SymbolColor = index);

    /// <summary>Follows a colour that was chosen in the editor.</summary>
    public void Dye(Param choice)
    {
        if (choice.emblemType == EmblemType.Background) SetBackGroundColor(choice.color);
        else if (choice.emblemType == EmblemType.Symbol) SetSymbolColor(choice.color);
    }

    public void EditEmblemComplete()
    {
        // Without a guild there is nothing to pay for yet, so the emblem is just announced to
        // whoever listens.
        if (Guild.instance.MyGuildRecord is null)
        {
            GuildEvent.OnEditEmblemComplete(Image);
            return;
        }
        Dialog.AskPrice(ChangeQuestion, eResrouceType.Gold, GuildConst.GuildChangeEmblemCost, () =>
        {
            Guild.instance.RequestChangeGuildEmblem(Image);
            CloseEditor();
        }, Texts.ChangeEmblem, no: CloseEditor);

        static void CloseEditor() => UIManager.CloseUI(eUIType.lobby_GuildPopup_Emblem);
    }
}
