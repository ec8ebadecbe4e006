/*
 * Fills the window with a boss at 37% damage; the values are set first because ShowBoss and the
 * outcome methods read them.
 */
using Qel.Logics;
using Qel.Shared;

public partial class uBattleResult_HeroDungeon : ISample
{
    void ISample.Fill()
    {
        (valueDamageRate_, valueDamage_, valueGainCoin_) = (37, 184_250, 18);
        ShowBoss(DungeonTable.table_.Values.First(static row => row.eDungeonType == DungeonType.Hero));
        textScore_.text = Utill.GetNumericString(valueDamage_);
        ShowWhetherBeaten();
        ShowOutcome("{0} : {1:F0}%");
        // Share 1 is the final state: the bar stands at 1 - 0.37 = 0.63.
        ShowLifeLeft(1);
    }
}
