using Host;
using Qel.Objects;

public partial class uContentsLoading : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown)
    {
        var window = new SceneObject("window", UIManager.instance!.SafeArea!.SceneObject, ui: true);
        window.AddComponent<UIBase>();
        var screen = UIManager.CreateUIObject<uLoading>(window.Transform)!;
        var players = screen.ContentsLoading!;
        ((ISample)screen).Fill();
        shown(players);
    }

    void ISample.Fill()
    {
        string[] names = ["Marigold", "Thistle", "Bramblewood", "Quince"];
        var layout = contentsInfo[0];
        layout.SetPlayers([
            .. names.Select(
                static (name, i) =>
                    new BattlePlayer(
                        new()
                        {
                            Id = i + 1,
                            Nickname = name,
                            Level = 60 - 7 * i,
                            Image = 103 + 100 * i,
                        },
                        []
                    )
            ),
        ]);
        for (int i = 0; i < names.Length; i++) layout.SetProgress(i + 1, 100 - 30 * i);
    }
}
