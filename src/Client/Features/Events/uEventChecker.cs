/*
 * Answers Init with a pending note, whatever contents and order it gets.
 */
using Host;
using Qel.Shared;

[Pending("marks of events")]
public class uEventChecker : QelUIScenelet
{
    [Pending("marks of events")]
    public void Init(TownContents contents, int sortingOrder) => Pending.Note();
}
