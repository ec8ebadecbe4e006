using System.Collections;
using Halvex;
using Host;
using Qel.Logics;
using Coroutine = Halvex.Coroutine;

/// <summary>Asks for the id of the game's own accounts and logs the player in with it, or makes the account.</summary>
[Template("UI/kor/start/InputIDPopup", Frame.Popup, Width = 560, Height = 270)]
public class uInputIDPopup : UIBase, IDesigned
{
    private const int LongestId = 32;

    [Ui(Sheet = true)] private SceneObject sheet_;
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

    [Click]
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

    void IDesigned.Design()
    {
        layer_ = eUILayer.layer_popup;
        Heads.Title(sheet_, GetType());
        userName_.Put(sheet_, Alignment.MiddleCenter, 0, 8, 420, 52);
        userName_.CharacterLimit = LongestId;
        userName_.OnSubmit.Bind(this, nameof(OnClickStart));
        Looks.ButtonOf(sheet_, nameof(OnClickStart)).Put(sheet_, Alignment.LowerCenter, 0, 26, 220, 58);
    }
}
