using System.Collections;
using Host;
using QelMessenger;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>The banner that invites to a raid. A click leads to the invitation. The window stays; the banner comes and goes.</summary>
[Template("uis/kor/common/common_notice_popup"), Window(eUIType.common_ContentsNoticePopup, UILoadInfo.ParamFlag.main)]
public partial class uContentsNotice : UIBase, ILook
{
    /// <summary>Seconds in full sight.</summary>
    private const float Stay = 10;

    private const float Height = 44, FaceSize = 36;

    [Ui] public Image icon_;
    [Ui] public QelText title_;
    [Ui] public QelText desc_;
    [Ui] public Image frameImg_;
    [Ui] private CanvasGroup banner_;
    [Set] public Color defaultFrameColor_ = Color.White;
    [Set] public Color guildFrameColor_ = Color.Hex("FFF6DC");

    /// <param name="desc">Who invites to what; else friends in general call for help.</param>
    /// <param name="face">The skin that this player shows himself with.</param>
    public void SetContent(TownContents contents, string? desc = null, int face = 0)
    {
        string title = contents switch
        {
            TownContents.GuildRaid => $"<color=#7DE040>{Texts.GuildRaidInvitation.zorSystemString()}</color>",
            TownContents.Raid => Texts.RaidInvitation.zorSystemString(),
            _ => "",
        };
        if (string.IsNullOrEmpty(desc)) desc = title == "" ? "" : 1300361.zorSystemString();
        frameImg_.Color = contents == TownContents.GuildRaid ? guildFrameColor_ : defaultFrameColor_;
        (title_.text, desc_.text) = (title, desc);
        Looks.Show(icon_, face > 0 ? IconAtlases.Face($"{face}") : Theme.Icon("flag"));
        StopAllTasks();
        StartTask(Appear());
    }

    /// <summary>The invitation with its button is a line of the chat.</summary>
    public void OnClick()
    {
        StopAllTasks();
        (banner_.Alpha, banner_.BlocksInput) = (0, false);
        UIManager.OpenUI<uCommonChat>(eUIType.common_Chat, static chat =>
        {
            if (chat != null) chat.SetChannel(eChannelType.Whisper);
        });
    }

    public override void OnSortingOrder(int order) => SortingOrder = UILayer.CalcSortingOrder(eUILayer.layer_popup);

    public override void OnShowUI()
    {
        base.OnShowUI();
        (banner_.Alpha, banner_.BlocksInput) = (0, false);
        ShowContentsNotice.Regist(OnNotice);
    }

    public override void OnHideUI()
    {
        ShowContentsNotice.UnRegist(OnNotice);
        base.OnHideUI();
    }

    protected override void OnDestroyed()
    {
        ShowContentsNotice.UnRegist(OnNotice);
        base.OnDestroyed();
    }

    private void OnNotice(IMessenger message)
    {
        if (message is ShowContentsNotice { contentType: not TownContents.None } notice)
            SetContent(notice.contentType, notice.desc, notice.face);
    }

    private IEnumerator Appear()
    {
        banner_.BlocksInput = true;
        for (var appearance = FadingNote.Play(banner_, Stay, Lie); appearance.MoveNext();) yield return appearance.Current;
        banner_.BlocksInput = false;

        void Lie() => FreePlace.Lay(this, frameImg_.Rect, Height);
    }

    // Below all that the views close as they come and go; it is only drawn above them.
    public uContentsNotice() => layer_ = eUILayer.layer0;

    Box ILook.Look()
    {
        var look = Place(
                Row(Picture(out icon_, "flag", FaceSize), Label(out title_).Tint(Theme.Gold), Label(out desc_), Picture("next", 18))
                    .OnNote()
                    .Pad(FadingNote.Across, FadingNote.Down)
                    .Center()
                    .As(out frameImg_)
                    .As(out SizeFitter fit)
                    .OnClick(OnClick)
                    .At(new(0.5f), 400, Height)
            )
            .As(out banner_);
        fit.Horizontal = FitMode.Preferred;
        title_.Wraps = desc_.Wraps = false;
        banner_.BlocksInput = false;
        return look;
    }
}
