/*
 * Lets callers hand in a ranking, which goes straight into Ranking.
 */
namespace Qel.Logics;

public partial class Arena
{
    public void SetRanking(int ranking) => Ranking = ranking;
}
