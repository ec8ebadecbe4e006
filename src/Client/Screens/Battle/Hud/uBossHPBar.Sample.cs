public partial class uBossHPBar : ISample
{
    void ISample.Fill()
    {
        Anchor(null, 0.72f);
        SetHpValue(88_900, 123_456);
    }
}
