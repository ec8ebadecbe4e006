using System.Numerics;
using Host;

public partial class uMiniGame : IDesigned
{
    public const float CardWidth = 96, CardHeight = 118;

    private static readonly string[] faces = ["portrait/m_ranger_dark_508", "portrait/m_mage_light_308", "portrait/m_knight_water_107", "portrait/m_priest_fire_407", "portrait/m_lancer_fire_208"];

    void IDesigned.Design()
    {
        const float Gap = 8, Side = 200;
        Heads.Title(sheet_, GetType());
        foreach (var panel in (ReadOnlySpan<SceneObject>)[startPanel, playPanel, skipDesc, descript, playNotice])
            foreach (var graphic in panel.GetComponents<Graphic>()) DestroyNow(graphic);
        startPanel.Fill(sheet_, 20, 70, 20, 20);
        playPanel.Fill(sheet_, 20, 70, 20, 20);
        Invitation();

        var cards = slotList[0].Transform.Parent!.SceneObject;
        cards.Put(playPanel, Alignment.MiddleLeft, 6, -6, MiniGameRules.Columns * (CardWidth + Gap), 4 * (CardHeight + Gap));
        for (int i = 0; i < slotList.Count; i++)
            slotList[i].Put(cards, Alignment.UpperLeft, i % MiniGameRules.Columns * (CardWidth + Gap), -(i / MiniGameRules.Columns) * (CardHeight + Gap), CardWidth, CardHeight);

        Time("now", nowTime, "hourglass", 0, 24);
        Time("best", bestTime, "crown", 64, 20);
        retryButton.Put(playPanel, Alignment.LowerRight, -4, 70, Side - 8, 56);
        skipButton.Put(playPanel, Alignment.LowerRight, -4, 6, Side - 8, 56);
        Theme.Dress(retryButton, ButtonTone.Neutral);
        Theme.Dress(skipButton, ButtonTone.Main);
        skipDesc.Put(playPanel, Alignment.LowerRight, -4, 136, Side - 8, 96);
        Words(skipDesc, "skipDesc", TextRole.Note, 17);
        arrived.Put(playPanel, Alignment.LowerRight, -16, 148, Side - 32, 72);
        Looks.Write(arrived, TextRole.Note, 17, Alignment.MiddleCenter);

        Notice(descript, 640, 110);
        Words(descript, "descript", TextRole.Label, 22);
        Notice(playNotice, 420, 96);
        playNoticeText.Fill(playNotice, 20, 10, 20, 12);
        Looks.Write(playNoticeText, TextRole.Title, 34, color: Theme.Gold);

        void Time(string name, QelText text, string icon, float top, float size)
        {
            var plate = Looks.Plate(playPanel, name, "pill");
            plate.Put(playPanel, Alignment.UpperRight, -4, -top - 6, Side - 8, 52);
            Looks.Icon(plate, "icon", Theme.Icon(icon)).Put(plate, Alignment.MiddleLeft, 8, 0, 34, 34);
            text.Fill(plate, 46, 4, 12, 4);
            Looks.Write(text, TextRole.Value, size * 0.8f, Alignment.MiddleCenter);
        }

        void Notice(SceneObject o, float width, float height)
        {
            o.Put(cards, Alignment.MiddleCenter, 0, 0, width, height);
            Looks.Panel(o, "popup");
        }
    }

    /// <summary>Some faces, what it is about, and the button.</summary>
    private void Invitation()
    {
        for (int i = 0; i < faces.Length; i++)
        {
            float aside = i - (faces.Length - 1) / 2f;
            var card = Looks.Plate(startPanel, "face" + i, "grade3");
            card.Put(startPanel, Alignment.MiddleCenter, aside * 150, 70 - aside * aside * 12, 140, 172);
            card.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -aside * 0.1f);
            Looks.Icon(card, "face", faces[i]).Fill(card, 10, 10, 10, 10);
        }
        var words = new SceneObject("words", startPanel, ui: true);
        words.Put(startPanel, Alignment.LowerCenter, 0, 110, 800, 70);
        Words(words, "startPanel", TextRole.Label, 21);
        Looks.ButtonOf(startPanel, nameof(OnClickStart)).Put(startPanel, Alignment.LowerCenter, 0, 24, 280, 66);
    }

    private static void Words(SceneObject on, string caption, TextRole role, float size)
    {
        var text = Theme.Write(on, "words", role, margin: 12);
        (text.Caption, text.FontSize, text.Alignment) = ($"{nameof(uMiniGame)}.{caption}", size, Alignment.MiddleCenter);
    }
}
