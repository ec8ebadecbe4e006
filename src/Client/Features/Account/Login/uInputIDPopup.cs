using System.Collections;
using Halvex;
using Host;
using Qel.Logics;
using Coroutine = Halvex.Coroutine;
using static Kit;

/// <summary>Asks for the id of the game's own accounts and logs the player in with it, or makes the account.</summary>
[Template("UI/kor/start/InputIDPopup"), Window(eUIType.login_InputIdPopup)]
public class uInputIDPopup : UIBase, ILook
{
    private const int LongestId = 32;

    [Ui] private InputField userName_;

    private bool running;

    /// <summary>The player is logged in; whoever opened the window closes it.</summary>
    public bool completeAuth { get; set; }

    public override void OnShowUI()
    {
        completeAuth = false;
        base.OnShowUI();
        ClearInputField();
        userName_.Focus();
    }

    public void ClearInputField() => userName_.Value = "";

    public void OnClickStart()
    {
        string id = userName_.Value.Trim();
        if (id.Length == 0) userName_.Focus();
        else if (!running)
        {
            User.instance.SetAccountID(id);
            StartTask(CoLogIn());
        }
    }

    private IEnumerator CoLogIn()
    {
        running = true;
        try
        {
            bool? known = null;
            Coroutine.Start(task => AuthNetwork.Auth(task, result => known = result));
            while (known is null) yield return null;
            if (known is false)
            {
                bool? created = null;
                Coroutine.Start(task => AuthNetwork.CreateAccount(task, User.instance.AccountID, result => created = result));
                while (created is null) yield return null;
                if (created is false) Utill.Restart();
            }
            completeAuth = true;
        }
        finally { running = false; }
    }

    public uInputIDPopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var look = Popup(
            PopupSize.Narrow,
            Title("title"),
            null,
            Place(Place().Before(out var friends, name: "friends").Inside()).Height(268),
            Label("idLabel").Sized(Letters.Large),
            Input(out userName_, limit: LongestId).Height(56),
            Buttons(Button(OnClickStart).Main().Width(240)),
            Space().Height(4)
        );
        Looks.ShowPeople(
            friends,
            PictureKinds.Welcome.Of("meadow_honey/glad:m_ranger_dark_508+greeting:m_knight_fire_101+waving:m_bard_wood_404")
        );
        userName_.OnSubmit.Bind(this, nameof(OnClickStart));
        return look.AtTitle(this);
    }
}
