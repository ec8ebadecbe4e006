using System.Numerics;
using Host;
using Qel.Objects.Chat;
using static Kit;

/// <summary>A list of chat lines. While the player reads older ones, the newest is shown at its foot.</summary>
public class uCommonChatScroll : VariableScroll<ChatMessage>
{
    /// <summary>Room around what the game tells in its strip, so that a single line stands in the middle.</summary>
    private const float Air = 9;

    [Set] private QelText guidText_ = null!;
    [Set] private QelText? newest_;

    private eChannelType channel;
    private Vector2 viewSize;

    public static Box Look(out uCommonChatScroll list, bool withPreview)
    {
        var box = ListOf(out list, withPreview ? "lines" : "summons").Over(Paragraph(out list.guidText_).Hidden());
        (list.spacing_, list.IsUpdateLasPos_) = (new(0, 6), !withPreview);
        // A single line needs no more.
        if (!withPreview) box.Least = new(0, 40);
        if (!withPreview) return box;
        var last = Row(Label(out var newest).Grow(), Picture("down", 22))
            .On("tooltip")
            .Padded(10)
            .Width(500)
            .Height(44)
            .As(out Image ground)
            .As(out Button button);
        button.OnClick.Bind(list, nameof(SetLastPos));
        list.newest_ = newest;
        list.LastBtn_ = last.Element;
        ground.RaycastTarget = true;
        newest.Wraps = false;
        return box.Over(last.Hidden(), Alignment.LowerCenter, inset: 10);
    }

    /// <summary>The lines are shown at once, and their senders' faces when those are known.</summary>
    public void UpdateDataList(List<ChatMessage> lines, eChannelType shown)
    {
        channel = shown;
        Fill(lines);
        var profiles = UserProfileManager.instance;
        if (profiles != null) profiles.SetUserProfiles(lines, () =>
        {
            if (this != null) UpdateContents();
        });
    }

    public byte Channel => (byte)channel;

    protected override Vector2 SlotSizeDeltaAtIndex(int index)
    {
        float width = CachedScrollRect.Viewport.Size.X;
        if (index >= dataList_.Count) return new(width, 0);
        return new(width, uCommonChatSlot.HeightOf(dataList_[index], Channel, width, guidText_) + (newest_ == null ? Air : 0));
    }

    protected override void SetBaseItem()
    {
        slotBase_ = UIManager.CreateUIObject<uCommonChatSlot>(CachedScrollRect.Content!)!.SceneObject;
        slotBase_.Rect.AnchorMin = slotBase_.Rect.AnchorMax = slotBase_.Rect.Pivot = new(0, 1);
    }

    protected override void SetPreviewChat(bool isActive)
    {
        if (newest_ == null) return;
        newest_.text = "";
        if (!isActive || dataList_ is not [.., var last]) return;
        if (last.chatMessage.FromUserId != Qel.Logics.User.MyId)
        {
            newest_.text = Qel.Logics.Chat.GetMessage(new() { channelType = last.channelType, chatMessage = last.chatMessage });
            uChatPreview.CutLongText(newest_, 440);
        }
        else
        {
            SetLastPos();
            LastBtn_!.SetActive(false);
        }
    }

    // The window gives the list its room only after the lines have come.
    protected override void OnLateFrame()
    {
        if (viewSize == CachedScrollRect.Viewport.Size) return;
        viewSize = CachedScrollRect.Viewport.Size;
        OnOpen();
        Fill([.. dataList_]);
    }

    /// <summary>What the newest lines leave free when the view begins with a whole one.</summary>
    private float RoomLeft()
    {
        float room = CachedScrollRect.Viewport.Size.Y;
        for (int i = dataList_.Count - 1; i >= 0; i--)
        {
            float line = SlotSizeDeltaAtIndex(i).Y;
            if (line > room) return i == dataList_.Count - 1 ? 0 : room + spacing_.Y;
            room -= line + spacing_.Y;
        }
        return 0;
    }

    private void Fill(List<ChatMessage> lines)
    {
        Clear();
        dataList_.AddRange(lines);
        if (LastBtn_ != null) LastBtn_.SetActive(false);
        padding_ = padding_ with { Bottom = RoomLeft() };
        UpdateContentSize();
        UpdateVisibleRect();
        UpdatePosition();
        RegistScrollEvent();
    }
}
