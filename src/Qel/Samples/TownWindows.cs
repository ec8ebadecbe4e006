using Host;
using static Kit;

namespace Qel.Samples;

[Template("samples/town")]
sealed class TownScreen : Component, ILook
{
    private Component? open;

    Box ILook.Look() => Column(Space(), Buttons(Button(OnHeroes), Button(OnNotices)).Right()).Padded();

    private void OnHeroes() => open = TownSample.Show<HeroWindow>(Transform.Parent!.SceneObject);
    private void OnNotices() => open = TownSample.Show<NoticeBoard>(Transform.Parent!.SceneObject);

    protected override void OnFrame()
    {
        if (Controls.Pressed(Key.Escape) && open == null) World.Quit();
    }
}

[Template("samples/notices")]
sealed class NoticeBoard : Component, ILook
{
    private static readonly (string Korean, string English)[] notices =
    [
        ("별빛 축제가 시작됩니다!", "The starlight festival begins."), ("안개 숲길이 다시 열렸어요.", "The misty path is open again."),
        ("대장간에서 새 망치를 구합니다.", "The smith looks for a new hammer."), ("잃어버린 고양이를 찾습니다.", "A cat got lost near the fountain."),
        ("길드 원정대 모집 중, 초보 환영", "Guild expedition, beginners welcome."), ("오늘의 도전: 물젤리 다섯 마리", "Today: five water jellies."),
        ("상점에 새 물약이 들어왔습니다.", "New potions in the shop."), ("분수대에 동전을 던지지 마세요.", "Please throw no coins into the fountain."),
    ];

    [Ui] private ScrollRectEx scroll_ = null!;
    private NoticeLetter? letter;

    Box ILook.Look() => Popup(PopupSize.Medium, Title("title"), OnClose, ListOf<NoticeRow>(out scroll_, out _)).Height(560);

    protected override void OnStart()
    {
        foreach (var notice in notices) Templates.Get<NoticeRow>().Copy(scroll_.Content!.SceneObject).GetComponent<NoticeRow>()!.Show(notice.Korean, notice.English, this);
    }

    protected override void OnFrame()
    {
        if (Controls.Pressed(Key.Escape) && letter == null) OnClose();
    }

    public void Open(string korean, string english)
    {
        letter = TownSample.Show<NoticeLetter>(Transform.Parent!.SceneObject);
        letter.Show(korean, english);
    }

    private void OnClose() => Destroy(SceneObject);
}

[Template("samples/notice")]
sealed class NoticeRow : Component, ILook
{
    [Ui] private Image icon_ = null!;
    [Ui] private QelText name_ = null!;
    [Ui] private QelText desc_ = null!;
    private NoticeBoard board = null!;

    Box ILook.Look() => Strip(Picture(out icon_, size: 56), Column(Value(out name_), Note(out desc_)).Tight().Left()).Height(84).OnClick(OnOpen);

    public void Show(string korean, string english, NoticeBoard on)
    {
        (name_.Content, desc_.Content, board) = (korean, english, on);
        icon_.Sprite = "icons/notice/" + english;
    }

    private void OnOpen() => board.Open(name_.Content, desc_.Content);
}

[Template("samples/letter")]
sealed class NoticeLetter : Component, ILook
{
    [Ui] private QelText korean_ = null!;
    [Ui] private QelText english_ = null!;

    Box ILook.Look() => Popup(PopupSize.Narrow, Title("title"), null, Label(out korean_), Label(out english_), Buttons(Button(OnThanks)));

    public void Show(string korean, string english) => (korean_.Content, english_.Content) = (korean, english);

    protected override void OnFrame()
    {
        if (Controls.Pressed(Key.Escape)) OnThanks();
    }

    private void OnThanks() => Destroy(SceneObject);
}
