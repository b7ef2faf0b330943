/*
 * Sends the event for a paid bulk order: the cost is the order's total, while buyTicket stays 1
 * whatever the count.
 */
namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendArenaBuyTicketEvent(long cost) => SendEvent("ArenaBuyTicket", ("buyTicket", "1"), ("cost", $"{cost}"));
}
