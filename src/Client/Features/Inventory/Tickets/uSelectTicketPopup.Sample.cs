/*
 * Supplies a sample mail with one attached item as the popup's parameter.
 */
using Qel.Shared;

public partial class uSelectTicketPopup : ISample
{
    object ISample.Parameter() => new Mail { Attachment = new() { Id = 3205, Count = 1 } };
}
