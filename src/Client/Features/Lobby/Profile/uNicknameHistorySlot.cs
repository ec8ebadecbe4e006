using Host;

/// <summary>A change of name: when, and what it became.</summary>
[Template("uis/kor/common/nicknamehistoryslot", Frame.Bare, Width = 500, Height = 44)]
public class uNicknameHistorySlot : QelUIScenelet, IDesigned
{
    private const int None = 912;

    [Ui] private QelText actionHistory_;
    [Ui] private QelText nickname_;

    public void SetDefault() => SetNicknameHistory(None.zorSystemString(), "--");

    public void SetNicknameHistory(string action, string nickname)
    {
        SceneObject.SetActive(true);
        (actionHistory_.text, nickname_.text) = (action, nickname.AsPlain());
    }

    void IDesigned.Design()
    {
        Theme.Paint(SceneObject, "panel/inset").RaycastTarget = false;
        Looks.Write(actionHistory_, TextRole.Note, 16, Alignment.MiddleLeft).Fill(SceneObject, 16, 0, 190, 2);
        Looks.Write(nickname_, TextRole.Value, 18, Alignment.MiddleRight).Fill(SceneObject, 300, 0, 16, 2);
    }
}
