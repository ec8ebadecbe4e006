using Qel.Shared;
using static Kit;

public partial class uDisassemble_Direction : ISample
{
    void ISample.Fill()
    {
        Deal([.. Enumerable.Range(1, 7).Select(static id =>
            new HeroDisassembleResult { HeroId = id, Items = [new() { Id = ItemCode.SkillStone, Count = id % 4 * 3 }] })]);
        skipBtn_.SetActive(true);
    }
}
