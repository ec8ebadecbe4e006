using Achievement = Qel.Logics.Achievement;

public partial class uAchievement : ISample
{
    void ISample.Fill()
    {
        Achievement.instance.UpdateStateAll();
        UpdateList();
    }
}
