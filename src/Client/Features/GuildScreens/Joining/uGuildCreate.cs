using Host;
using Qel.Consts;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static GuildLooks;
using static Kit;

/// <summary>Founding a guild: its emblem, its name and the price.</summary>
[Template("uis/kor/lobby/guild_create_new")]
public partial class uGuildCreate : uFrameBase, ILook
{
    private const int CreateTitle = 4126;
    /// <summary>The palette goes from light to dark, each shade with all hues: from the greens on they are far from gold.</summary>
    private const int Hues = 12, DeepHues = 2 * Hues, FirstGreen = 5, Gold = 3;

    /// <summary>Symbols known at first sight: a lantern, a lion, a bear, a crown, an owl, a tower and a stag.</summary>
    private static readonly byte[] bold = [1, 2, 4, 6, 7, 13, 15];
    private const float EmblemSize = 300, FounderHeight = 460, FounderWidth = FounderHeight * 352 / 512;

    [Ui] private InputField guildNameInput_;
    [Ui] private QelText createCostText_;
    [Ui] private Transform emblemTransform_;
    [Ui] private Image priceIcon_, founder_;
    private uGuildEmblem? emblem_;

    Box ILook.Look() => Row(
        Column(
                Place(
                        Radiance.At(90, 30, 620),
                        new Box("pole").On("board").At(Alignment.LowerCenter, 90, -20, 20, 420),
                        Emblem(out emblemTransform_, EmblemSize).At(Alignment.UpperCenter, 90, -16, EmblemSize, EmblemSize),
                        ShopLooks.Shadow().At(Alignment.LowerCenter, -130, -22, 210, 46),
                        Picture(out founder_).At(Alignment.LowerCenter, -130, -22, FounderWidth, FounderHeight)
                    )
                    .Grow(),
                Buttons(Button(OnEditEmblem, "uGuild.emblem").WithIcon("flag"))
            )
            .Gap(26)
            .Pad(0, 20)
            .Width(600),
        Panel(
                Heading("uGuild.name"),
                Row(Input(out guildNameInput_, "hint", GuildRules.LongestName), Button(OnDoubleCheck).Neutral()),
                Paragraph("about").Sized(Letters.Large),
                Buttons(Button(OnCreateGuild, CreateTitle).WithPrice(out createCostText_, out priceIcon_).Main())
            )
            .On("popup")
            .Pad(26)
            .Gap(18)
            .Width(500)
            .Hug()).Loose().Center().Before("meadow_hill", Looks.Undimmed, PictureKinds.LandmarkScreen);

    public override void Show()
    {
        Listen<GuildEvent>(OnChangeEmblem);
        base.Show();
        Init();
    }

    public override void Hide()
    {
        base.Hide();
        ListenNoMore();
    }

    public void Init()
    {
        ShowEmblem(emblem_ == null ? AnyEmblem() : Guild.instance.CreateGuildRecord.Image);
        Looks.Show(founder_, PictureKinds.Standing.Of(Qel.Logics.User.instance.Profile.Image));
        QelIcon.ShowItem(ItemCode.Gold, priceIcon_);
        createCostText_.text = Utill.GetNumericString(GuildConst.GuildFoundationCost);
    }

    public void OnEditEmblem() => uGuild.ShowContents(uGuild.GuildContentsType.EditEmblem);

    public void OnDoubleCheck() => Check(null);

    public void OnCreateGuild() => Check(OnConfirmCreateGuild);

    /// <summary>Whoever hears that a name can't be taken goes on typing.</summary>
    private void Check(Action<bool>? told)
    {
        guildNameInput_.Focus();
        Guild.instance.RequestGuildDoubleCheck(guildNameInput_.Value, told);
    }

    private void OnConfirmCreateGuild(bool isFree)
    {
        if (!isFree) return;
        Pointers.Select(null);
        if (!ItemHelper.CheckEnoughResource(ItemCode.Gold, GuildConst.GuildFoundationCost))
        {
            ContentHelper.NeedMoreResources(eResrouceType.Gold);
            return;
        }
        var record = new GuildRecord
        {
            Name = guildNameInput_.Value,
            IsPublic = GuildAdmission.ByApplication,
            JoinLv = 1,
            Image = emblem_!.Image,
        };
        uPopupCommon.OpenUI<uGuildCreateContents>(
            PopupType.CostContentsTitleConfirm,
            resource: eResrouceType.Gold,
            cost: GuildConst.GuildFoundationCost,
            title: CreateTitle,
            contents: contents => contents.Init(record.Name, record.Image),
            callback: confirmed =>
            {
                if (confirmed)
                    Guild.instance.RequestCreateGuild(record);
            }
        );
    }

    /// <summary>A golden sign on a deep ground, so that it stands out.</summary>
    private static int AnyEmblem()
    {
        GuildImage emblem = default;
        emblem.SetRandomGuildImage();
        emblem.BackGroundColor = (byte)(DeepHues + FirstGreen + emblem.BackGroundColor % (Hues - FirstGreen));
        (emblem.SymbolType, emblem.SymbolColor) = (bold[emblem.SymbolType % bold.Length], Gold);
        return emblem.Image;
    }

    private void ShowEmblem(int image) =>
        Guild.instance.CreateGuildRecord.Image = uGuildEmblem.Show(ref emblem_, emblemTransform_, image).Image;

    private void OnChangeEmblem(GuildEvent message)
    {
        if (message is { eventType: GuildEvent.EventType.EditEmblemComplete, param: int image }) ShowEmblem(image);
    }
}

/// <summary>The guild to be, inside the last question.</summary>
[Template("uis/kor/lobby/guildpopup_contents")]
public class uGuildCreateContents : QelScenelet, ILook
{
    [Ui] private QelText name_;
    [Ui] private Transform emblemTransform_;
    private uGuildEmblem? emblem_;

    Box ILook.Look() => Column(Emblem(out emblemTransform_, 140), Heading(out name_)).Center().Width(420).Height(190);

    public void Init(string name, int image)
    {
        name_.text = name.AsPlain();
        uGuildEmblem.Show(ref emblem_, emblemTransform_, image);
    }
}
