/// <summary>The mail box. So far nothing polls it, so it is empty and there is no request to bring forward.</summary>
public sealed class MailDataProxy : SingletonObject<MailDataProxy>
{
    /// <summary>The mails in the order in which they are shown.</summary>
    public List<MailModel> SortedMails { get; } = [];

    public void RequestMailDataStep()
    {
    }
}
