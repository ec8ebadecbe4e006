using Host;
using Qel.Shared;
using static Kit;
using MasteryLogic = Qel.Logics.Mastery;

/// <summary>Names the active mastery preset after a content, or as the player likes.</summary>
[Template("uis/kor/lobby/mastery_name_edit_popup"), Window(eUIType.lobby_MasteryPresetNameChangePopup)]
public class uMasteryNameChange_Popup : UIBase, ILook
{
    private const int OwnNameText = 4319, Shortest = 2, Longest = 10, MostChoices = 9;
    private const float ChoiceWidth = 224, ChoiceHeight = 58, PartyWidth = 440, PartyHeight = 270;

    /// <summary>Masteries are learned in the hall of tales.</summary>
    private const string School = "hall_tales", Pupil = "m_knight_fire_101", Teacher = "m_mage_light_308";

    [Ui] private uMasteryPresetButton[] presetSlotList_;
    [Ui] private InputField inputField_;
    private List<string> names = [];

    /// <summary>The player writes the name himself; one of the game's own may also be longer.</summary>
    private bool IsOwnName => inputField_.Interactable;

    Box ILook.Look() =>
        Popup(
            PopupSize.Wide,
            Title(Texts.NamePreset),
            OnClose,
            Row(
                    Party().Width(PartyWidth),
                    Column(
                            Tiles(ChoiceWidth, ChoiceHeight, Several(out presetSlotList_, MostChoices)),
                            Input(out inputField_, Texts.NameThisPreset, Longest).OnPaper(inputField_),
                            Buttons(Button(OnConfirm, Texts.Change).Main())
                        )
                        .Loose()
                        .Grow()
                )
                .Loose()
        );

    private static Box Party()
    {
        var (teacher, pupil) = (Somebody(Teacher, "telling", -1), Somebody(Pupil, "glad", 1));
        return Place(teacher, pupil).Clipped().Height(PartyHeight).On("well").Before(School, Looks.Undimmed, PictureKinds.LandmarkAtRight);
    }

    /// <summary>Teacher or pupil: they look at each other, and neither hides the other.</summary>
    private static Box Somebody(string who, string pose, int side)
    {
        const float Tall = 336, Apart = 100;
        var figure = new Box("figure").As(out Image image).At(Alignment.LowerCenter, side * Apart, 0, Tall * 704 / 512, Tall);
        Looks.Show(image, PictureKinds.Presenter.Of(pose, who));
        figure.Element.Transform.LocalScale = new(-side, 1, 1);
        return figure;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        names =
        [
            .. TownContentsTable
                .table_.Values.Where(static row => row.FreeSetValue > 0)
                .OrderBy(static row => row.FreeSetValue)
                .Take(MostChoices - 1)
                .Select(static row => row.ContentsName.zorString(eZorStringType.Level).Replace(" ", "")),
        ];
        Choose(0);
    }

    public void OnClose() => UIManager.CloseUI(this);

    public void OnConfirm()
    {
        string name = inputField_.Value;
        inputField_.Focus();
        if (name.Length == 0 || IsOwnName && !Utill.CheckInputString(name, Shortest, Longest)) return;
        if (name[0] == ' ' || SlangManager.NameSlang?.IsNotSlang(name) == false) Dialog.Note(Texts.KinderWords);
        else
        {
            MasteryLogic.instance.SetPresetName(MasteryLogic.instance.ActivePresetIndex, name);
            OnClose();
        }
    }

    /// <summary>The choice after the contents is the free one.</summary>
    private void Choose(int chosen)
    {
        foreach (var (index, slot) in presetSlotList_.Index())
        {
            slot.SceneObject.SetActive(index <= names.Count);
            slot.Init(names.ElementAtOrDefault(index) ?? OwnNameText.zorSystemString(), index == chosen, () => Choose(index));
        }
        inputField_.Interactable = chosen == names.Count;
        inputField_.CharacterLimit = IsOwnName ? Longest : UserSuppliedNames.MaxSlotLength;
        inputField_.Value = names.ElementAtOrDefault(chosen) ?? "";
    }
}
