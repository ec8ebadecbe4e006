using System.Numerics;
using Host;

public partial class uUserinfoDetail : IDesigned
{
    [Ui(Sheet = true)] private SceneObject sheet_;

    void IDesigned.Design()
    {
        Heads.Title(sheet_, GetType());
        Heads.Close(sheet_, Looks.ButtonOf(sheet_, nameof(OnClose)));
        var frame = Looks.Plate(sheet_, "portrait", "inset");
        frame.Put(sheet_, Alignment.UpperLeft, 36, -88, 124, 124);
        userImage_ = Looks.Icon(frame, nameof(userImage_), null);
        userImage_.Fill(frame, 6, 6, 6, 6);

        userNick_ = Line(nameof(userNick_), TextRole.Heading, 26, 90);
        userCode_ = Fact(nameof(userCode_), 134);
        var level = Looks.Plate(frame, "level", "amber");
        level.Put(frame, Alignment.LowerCenter, 0, -12, 62, 26);
        userLevel_ = Write(level, nameof(userLevel_), TextRole.Button, 16);
        userLevel_.Color = Theme.Brown;
        userLevel_.Fill(level, 4, 0, 4, 4);
        userExp_ = Fact(nameof(userExp_), 168);
        needExp_ = After(userExp_, nameof(needExp_));
        percentExp_ = After(needExp_, nameof(percentExp_));

        var change = Looks.ButtonOf(sheet_, nameof(ChangeNickOpen));
        change.Put(sheet_, Alignment.LowerCenter, 0, 28, 260, 58);
        Theme.Dress(change, ButtonTone.Main);
    }

    private QelText Fact(string name, float top)
    {
        Line(name + " caption", TextRole.Note, 17, top).Caption = $"{nameof(uUserinfoDetail)}.{name}";
        return Line(name, TextRole.Value, 19, top, 300);
    }

    private QelText Line(string name, TextRole role, float size, float top, float left = 184)
    {
        var text = Write(sheet_, name, role, size, Alignment.MiddleLeft);
        text.Band(sheet_, top, 30, left, 36);
        return text;
    }

    private static QelText After(QelText before, string name)
    {
        var text = Write(before.SceneObject, name, TextRole.Note, 17, Alignment.MiddleLeft);
        text.Put(before.SceneObject, Alignment.MiddleLeft, 0, 0, 160, 30);
        text.Rect.Pivot = new Vector2(0, 0.5f);
        return text;
    }

    private static QelText Write(SceneObject on, string name, TextRole role, float size, Alignment alignment = Alignment.MiddleCenter) =>
        Looks.Write(new SceneObject(name, on, ui: true).AddComponent<QelText>(), role, size, alignment);
}
