using System.Numerics;
using Host;

public abstract partial class uLobbyHub
{
    private const float Gap = 18;

    /// <param name="contents">Rows of the table of town contents.</param>
    private protected void Design(int columns, params int[] contents)
    {
        layer_ = eUILayer.layer1;
        LobbyLooks.Shade(window_, below: true, 260, 0.6f);
        var like = Templates.Get<uTownContent>();
        var size = like.Rect.Size;
        int rows = (contents.Length + columns - 1) / columns;
        townContents_ = new uTownContent[contents.Length];
        for (int i = 0; i < contents.Length; i++)
        {
            int across = i % columns, down = i / columns, inRow = Math.Min(columns, contents.Length - down * columns);
            var card = like.Copy(window_);
            card.Put(window_, new Vector2(0.5f), size.X, size.Y);
            card.Rect.AnchoredPosition = new((across - (inRow - 1) / 2f) * (size.X + Gap), -((down - (rows - 1) / 2f) * (size.Y + Gap)) - 34);
            townContents_[i] = card.GetComponent<uTownContent>()!;
            townContents_[i].contentTableID_ = contents[i];
            townContents_[i].ShowPlace(contents[i]);
        }
        var mark = Looks.Plate(window_, "event", "danger");
        mark.Put(window_, Alignment.UpperCenter, 0, -84, 220, 30);
        var text = Looks.Write(new SceneObject("text", mark, ui: true).AddComponent<QelText>(), TextRole.Button, 14);
        Looks.Edge(text);
        text.Fill(mark, 8, 2, 8, 5);
        text.Caption = $"{nameof(uLobbyHub)}.{nameof(objNotifyEvent_)}";
        objNotifyEvent_ = mark;
    }
}
