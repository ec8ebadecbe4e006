using System.Collections;
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Host;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Scene;
using QelNotify;
using Rendering;
using static Kit;

/// <summary>The newest line, for a moment, while the chat is closed. It also tells the chat window of new lines.</summary>
[Template("uis/kor/common/chat_preview"), Window(eUIType.lobby_Chat_Preview, UILoadInfo.ParamFlag.main)]
public partial class uChatPreview : UIBase, ILook
{
    private const float ShowTime = 3, FadeRate = 1.2f, Faintest = 0.02f, TextWidth = 560, BesideText = 64, StripHeight = 40, Margin = 20;
    private const float InLobby = 126, InBattle = 190;
    private const string Cut = "..";

    /// <summary>The longest part of a word that is left out at the end; a longer one says more than the gap in its place.</summary>
    private const int LongestPart = 14;

    [Ui] private UIRect backGround_;
    [Ui] private CanvasGroup bgRenderGroup_;
    [Ui] private QelText currentChatText_;

    /// <summary>A scene or a dialogue is told, or a place is shown that is being loaded: chatter would disturb.</summary>
    private static bool IsTold =>
        SceneAgent.isLoading_ || Array.Exists([eUIType.Timeline_Skip, eUIType.Timeline_Subtitles, eUIType.Dialogue],
            static type => UIManager.GetUI(type) is { IsOpen: true });

    public string CurrentChatText
    {
        get => currentChatText_.text;
        set
        {
            StopAllTasks();
            if (IsTold)
            {
                HideChat();
                return;
            }
            currentChatText_.text = value;
            CutLongText(currentChatText_, TextWidth);
            Lie(MathF.Ceiling(currentChatText_.PreferredWidth) + BesideText);
            StartTask(StartChat());
        }
    }

    public uChatPreview() => layer_ = eUILayer.layer2;

    Box ILook.Look()
    {
        var look = Place(
            Row(Picture("chat", 26), Label(out currentChatText_).Grow())
                .On("glass")
                .Pad(12, 4)
                .OnClick(OnChat)
                .As(out backGround_)
                .As(out bgRenderGroup_)
                .At(Alignment.LowerLeft, Margin, InLobby, TextWidth + BesideText, StripHeight)
        );
        (currentChatText_.Wraps, currentChatText_.BestFit) = (false, false);
        return look;
    }

    public override IEnumerator OnCreateUI(object? param)
    {
        Listen<ChattingMsg>(OnMessege);
        if (Chat.instance.ChannelNumber == 0 && NetDevice.instance != null)
            ClientCoroutine.Start(ProtocolLobby.RequsetChattingSubscribe, (byte)eChannelType.General, 0L);
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        HideChat();
    }

    public void InputChat(Qel.Objects.Chat.ChatMessage line)
    {
        var message = ChattingMsg.TempInstance;
        (message.channelType, message.isNotice, message.chatMessage) = (line.channelType, line.isNotice, line.chatMessage);
        message.BroadCast();
    }

    public void OnChat()
    {
        HideChat();
        UIManager.OpenUI(eUIType.common_Chat);
    }

    public static void CutLongText(QelText element, float width)
    {
        string whole = element.text;
        int letters = whole.Length;
        for (; letters > 0 && element.PreferredWidth > width; letters -= 2) element.text = TrimRichTextTag(whole, letters - 1) + Cut;
        // Rather between two words.
        string cut = element.text;
        int end = cut.LastIndexOf(' ');
        if (cut != whole && end > cut.Length - LongestPart && cut.IndexOf('<', end) < 0)
            element.text = cut[..end].TrimEnd(',', '.', ':') + Cut;
    }

    /// <summary>The letters up to that one, with every tag closed that is open there.</summary>
    public static string TrimRichTextTag(string text, int cutIndex)
    {
        var (kept, open) = (new StringBuilder(), new Stack<string>());
        for (int at = 0, letters = 0; at < text.Length && letters <= cutIndex;)
        {
            var tag = RichTextTag().Match(text, at);
            bool starts = tag.Success && !tag.Groups["end"].Success,
                ends = tag.Success && !starts && open.TryPeek(out var last) && last == tag.Groups["name"].Value;
            if (starts) open.Push(tag.Groups["name"].Value);
            else if (ends) open.Pop();
            else letters++;
            int length = starts || ends ? tag.Length : char.IsSurrogatePair(text, at) ? 2 : 1;
            kept.Append(text, at, length);
            at += length;
        }
        return kept + string.Concat(open.Select(static name => $"</{name}>"));
    }

    [GeneratedRegex(@"\G<(?<end>/)?(?<name>b|color|i|size)[^>]*>")]
    private static partial Regex RichTextTag();

    private void OnMessege(ChattingMsg message)
    {
        if (
            message is not { isNotice: false, chatMessage: { } record }
            || UIManager.GetUI(eUIType.common_Chat) is { IsOpen: true }
            || !IsShow
        )
            return;
        if (record.FromUserId == User.MyId && !Chat.instance.IsGuildMessageType(record.MessageType) || Chat.IsBlocked(record.FromUserId))
            return;
        CurrentChatText = Chat.GetMessage(message);
    }

    /// <summary>The town and a battle keep a place for it. Pages have panels there, and it lies where they leave room.</summary>
    private void Lie(float width)
    {
        bool fights = SceneManager.instance != null && SceneManager.instance.current == eScene.battle;
        bool isOnPage = !fights && ContentHelper.CurrentView is not (eMainViewType.TownView or eMainViewType.None);
        // Above the page, but below what opens over it.
        canvas_!.SortingOrder = UILayer.CalcSortingOrder(isOnPage ? eUILayer.layer4 : layer_) - 1;
        if (isOnPage)
        {
            backGround_.Hold(Alignment.MiddleCenter, 0, 0, width, FreePlace.Height);
            FreePlace.Lay(this, backGround_);
            return;
        }
        backGround_.Hold(Alignment.LowerLeft, Margin, fights ? InBattle : InLobby, width, StripHeight);
        backGround_.LocalScale = Vector3.One;
    }

    private IEnumerator StartChat()
    {
        var place = ContentHelper.CurrentView;
        backGround_.SceneObject.SetActive(true);
        bgRenderGroup_.Alpha = 1;
        for (float passed = 0; bgRenderGroup_.Alpha >= Faintest && !IsTold; passed += Clock.UnscaledDelta)
        {
            bgRenderGroup_.Alpha = MathF.Exp(-FadeRate * MathF.Max(0, passed - ShowTime));
            yield return null;
            if (ContentHelper.CurrentView != place) break;
        }
        backGround_.SceneObject.SetActive(false);
    }

    private void HideChat()
    {
        StopAllTasks();
        backGround_.SceneObject.SetActive(false);
    }
}
