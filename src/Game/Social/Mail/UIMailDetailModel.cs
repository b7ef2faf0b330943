/*
 * Carries only the mail's id, so the view looks the mail up afresh.
 */
namespace Game.Social;

public sealed class UIMailDetailModel(string mailID) : UIModel
{
    public string MailID { get; } = mailID;
}
