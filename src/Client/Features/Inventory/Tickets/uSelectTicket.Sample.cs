public partial class uSelectTicket : ISample
{
    /// <summary>
    /// Init ignores rows that are not selection tickets, so the code must belong to one.
    /// </summary>
    void ISample.Fill() => Init(ItemTable.GetData(3203), 1);
}
