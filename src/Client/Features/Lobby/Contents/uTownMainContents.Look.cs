using Host;
using static Kit;
using Watched = uNotification.RegistAllCheckListType;

public partial class uTownMainContents : ILook
{
    Box ILook.Look()
    {
        var adventure = Way(OnAdventure, out buttonFxPos1_, 0, 0, 322, 92, ButtonTone.Main, "map", 62, 30);
        var name = (UIRect)adventure.Transform.Find("text")!;
        name.OffsetMin = name.OffsetMin with { Y = 36 };
        stage_ = Looks.Write(
            new SceneObject("stage", adventure, ui: true).AddComponent<QelText>(),
            TextRole.Button,
            16,
            Alignment.MiddleLeft,
            Color.Hex("5E2D0E")
        );
        stage_.Fill(adventure, 92, 52, 12, 16);
        world_ = Looks.Write(
            new SceneObject("world", adventure, ui: true).AddComponent<QelText>(),
            TextRole.Button,
            15,
            Alignment.MiddleRight,
            stage_.Color
        );
        world_.Put(adventure, Alignment.UpperRight, -16, -22, 96, 22);

        LobbyLooks.Badge(
            Way(OnLobbyChallenge, out buttonFxPos2_, 0, 98, 158, 52, ButtonTone.Neutral, "shield", 32, 18),
            4,
            6,
            Watched.ChallengeAll
        );
        LobbyLooks.Badge(
            Way(OnLobbyCompetition, out buttonFxPos3_, 164, 98, 158, 52, ButtonTone.Neutral, "cup", 32, 18),
            4,
            6,
            Watched.PVPAll
        );

        var hot = new SceneObject("hot time", adventure, ui: true);
        hot.Put(adventure, Alignment.UpperRight, -6, 8, 100, 28);
        AdventureHotTimeCanvas_ = hot.AddComponent<Canvas>();
        (AdventureHotTimeCanvas_.OverrideSorting, AdventureHotTimeCanvas_.SortingLayer) = (true, "UI");
        Looks.Panel(hot, "tooltip");
        var text = new SceneObject("text", hot, ui: true).AddComponent<QelText>();
        text.Fill(hot, 8, 2, 8, 2);
        Looks.Write(text, TextRole.Button, (float)Letters.Body, color: Theme.Gold);
        text.Caption = $"{nameof(uTownMainContents)}.{nameof(AdventureHotTimeCanvas_)}";
        hot.SetActive(false);
        return PlaceOf(SceneObject).Width(322).Height(152);
    }

    private SceneObject Way(
        Action operation,
        out Transform effects,
        float x,
        float y,
        float width,
        float height,
        ButtonTone tone,
        string icon,
        float iconSize,
        float letters
    )
    {
        var button = LobbyLooks.Press(SceneObject, operation).GetComponent<Button>()!;
        button.Put(SceneObject, Alignment.LowerLeft, x, y, width, height);
        Theme.Dress(button, tone);
        float left = height * 0.2f;
        Looks.Icon(button.SceneObject, "icon", Theme.Icon(icon)).Put(button.SceneObject, Alignment.MiddleLeft, left, 3, iconSize, iconSize);
        var text = (Text)button.Transform.Find("text")!.GetComponent<Text>()!;
        text.Fill(button.SceneObject, left + iconSize + 8, 4, 12, 10);
        (text.FontSize, text.Alignment) = (letters, Alignment.MiddleLeft);
        // Effects play around the picture, so that the letters stay clear.
        effects = new SceneObject("effects", SceneObject, ui: true).Put(
            button.SceneObject,
            Alignment.MiddleLeft,
            left,
            3,
            iconSize,
            iconSize
        );
        return button.SceneObject;
    }
}
