using System.Numerics;
using Host;

public partial class uUserInfo : IDesigned
{
    private const float Left = 270, Right = 614, Gap = 12;

    [Ui(Sheet = true)] private SceneObject sheet_;

    void IDesigned.Design()
    {
        Heads.Title(sheet_, GetType());
        Heads.Close(sheet_, Looks.ButtonOf(sheet_, nameof(OnClose)));
        DesignPerson();
        DesignGreeting();
        DesignScores();
        DesignParty();
    }

    private void DesignPerson()
    {
        var person = Looks.Plate(sheet_, "person", "inset");
        person.Put(sheet_, Alignment.UpperLeft, 28, -84, Left, 432);
        facts_.Add(person);
        usericonTrans_ = Place(person, "portrait", 0, 20, 124, 124).Transform;
        name_ = Write(person, nameof(name_), TextRole.Heading, 25);
        name_.Band(person, 154, 32, 12, 12);
        level_ = Write(person, nameof(level_), TextRole.Value, 18);
        level_.Band(person, 188, 24, 12, 12);
        var number = Write(person, "number", TextRole.Note, 15, Alignment.MiddleRight);
        number.Band(person, 214, 22, 12, 118);
        number.Caption = $"{nameof(uUserInfo)}.{nameof(uid_)}";
        uid_ = Write(person, nameof(uid_), TextRole.Note, 15, Alignment.MiddleLeft);
        uid_.Band(person, 214, 22, 158, 12);
        emblemTrans_ = Place(person, "emblem", -95, 248, 32, 32).Transform;
        guildName_ = Write(person, nameof(guildName_), TextRole.Label, 17);
        guildName_.Band(person, 252, 24, 40, 40);

        // The player's own look has one more button.
        var own = new SceneObject("own", person, ui: true);
        own.Fill(person);
        userCode_ = Write(own, nameof(userCode_), TextRole.Note, 13);
        userCode_.Band(own, 234, 16, 12, 12);
        var others = new SceneObject("others", person, ui: true);
        others.Fill(person);
        Button(nameof(OnRename), own, 98);
        Button(nameof(OnCopyToClipboard), own, 54);
        isMyInfo = person.AddComponent<ToggleBG>();
        (isMyInfo.toggleObjArray_, isMyInfo.toggleOffObjArray_) = ([own], [others]);
        Button(nameof(OnNicknameHistory), person, 10);
        blockToggle_.Put(others, Alignment.LowerCenter, 0, 54, 234, 42);
        blockToggle_.OnValueChanged.Bind(this, nameof(OnToggleBlock));
        blocktext_ = Write(blockToggle_.SceneObject, nameof(blocktext_), TextRole.Label, 17);
        friendlyBtn_.Put(others, Alignment.LowerCenter, 0, 98, 234, 42);

        void Button(string operation, SceneObject on, float up)
        {
            var button = Looks.ButtonOf(sheet_, operation);
            button.Put(on, Alignment.LowerCenter, 0, up, 234, 42);
            Theme.Dress(button, ButtonTone.Neutral);
        }
    }

    private void DesignGreeting()
    {
        foreach (var field in (ReadOnlySpan<InputField>)[greetings_, guildInfo_greetings_])
        {
            field.Put(sheet_, Alignment.UpperRight, -28, -84, Right, 52);
            field.CharacterLimit = 100;
            field.OnEndEdit.Bind(this, nameof(OnEndTyping));
            foreach (var text in field.GetComponentsInChildren<Text>(includeInactive: true)) text.FontSize = 18;
        }
    }

    private void DesignScores()
    {
        var scores = Row("scores", 148);
        battlePoint_ = Tile(scores, nameof(battlePoint_), "sword", 0, 4);
        competitionScore_ = Tile(scores, nameof(competitionScore_), "cup", 1, 4);
        occupyPvpRank_ = Tile(scores, nameof(occupyPvpRank_), "flag", 2, 4);
        grandArenaScore_ = Tile(scores, nameof(grandArenaScore_), "crown", 3, 4);

        var guild = Row("guild", 446);
        guildInfo_guildGold_ = Tile(guild, nameof(guildInfo_guildGold_), "coin", 0, 3);
        guildInfo_guildItem_ = Tile(guild, nameof(guildInfo_guildItem_), "gift", 1, 3);
        guildInfo_attendance_ = Tile(guild, nameof(guildInfo_attendance_), "check", 2, 3);
        needGuildInfo_ = sheet_.AddComponent<ToggleBG>();
        (needGuildInfo_.toggleObjArray_, needGuildInfo_.toggleOffObjArray_) = ([guild.Transform.Parent!.SceneObject, guildInfo_greetings_.SceneObject], [greetings_.SceneObject]);
    }

    private void DesignParty()
    {
        frame_ = Looks.Plate(sheet_, nameof(frame_), "inset");
        FitParty(withGuild: true);
        var title = Write(frame_, "title", TextRole.Heading, 18, Alignment.MiddleLeft);
        title.Band(frame_, 10, 24, 18, 18);
        title.Caption = $"{nameof(uUserInfo)}.{nameof(frame_)}";
        var cards = new SceneObject(nameof(partyGrid_), frame_, ui: true);
        cards.Put(frame_, Alignment.MiddleCenter, 0, -12, 580, 112);
        var grid = cards.AddComponent<GridLayout>();
        (grid.CellSize, grid.Spacing, grid.ChildAlignment) = (new(108), new(9, 0), Alignment.MiddleLeft);
        partyGrid_ = cards.Transform;
        var none = Write(frame_, nameof(noPartyMsg_), TextRole.Note, 18);
        none.Caption = $"{nameof(uUserInfo)}.{nameof(noPartyMsg_)}";
        none.Fill(frame_, 20, 30, 20, 10);
        noPartyMsg_ = none.SceneObject;
    }

    private void FitParty(bool withGuild) => frame_.Put(sheet_, Alignment.UpperRight, -28, -232, Right, withGuild ? 200 : 284);

    private SceneObject Row(string name, float top)
    {
        var row = new SceneObject(name, sheet_, ui: true);
        row.Put(sheet_, Alignment.UpperRight, -28, -top, Right, 70);
        var tiles = new SceneObject("tiles", row, ui: true);
        tiles.Fill(row);
        facts_.Add(tiles);
        return tiles;
    }

    private static QelText Tile(SceneObject row, string name, string icon, int place, int count)
    {
        float width = (Right - (count - 1) * Gap) / count;
        var tile = Looks.Plate(row, name, "inset");
        tile.Put(row, Alignment.MiddleLeft, place * (width + Gap), 0, width, 70);
        Looks.Icon(tile, "icon", Theme.Icon(icon)).Put(tile, Alignment.MiddleLeft, 10, 0, 38, 38);
        var caption = Write(tile, "caption", TextRole.Note, 13, Alignment.MiddleLeft);
        caption.Band(tile, 11, 18, 54, 6);
        caption.Caption = $"{nameof(uUserInfo)}.{name}";
        var value = Write(tile, "value", TextRole.Value, 19, Alignment.MiddleLeft);
        value.Band(tile, 31, 26, 54, 6);
        return value;
    }

    private static SceneObject Place(SceneObject on, string name, float x, float top, float width, float height)
    {
        var place = new SceneObject(name, on, ui: true);
        place.Put(on, Alignment.UpperCenter, x, -top, width, height);
        return place;
    }

    private static QelText Write(SceneObject on, string name, TextRole role, float size, Alignment alignment = Alignment.MiddleCenter) =>
        Looks.Write(new SceneObject(name, on, ui: true).AddComponent<QelText>(), role, size, alignment);
}
