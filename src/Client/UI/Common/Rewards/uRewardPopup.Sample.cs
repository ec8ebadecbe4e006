using static Kit;

public partial class uRewardPopup : ISample
{
    void ISample.Fill()
    {
        SetTitle(Texts.RewardReceived);
        SetRewards(
            new()
            {
                GameMoney = 12_000,
                Dia = 30,
                Items = [new() { Id = 1125, Count = 3 }, new() { Id = 41011, Count = 1 }],
                HeroRewards = [new() { Id = 2 }],
            },
            null,
            false
        );
    }
}
