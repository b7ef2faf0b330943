namespace Game.Social;

/// <summary>The mails of the box, by id and in the order in which they are shown.</summary>
public sealed class MailList
{
    private readonly Dictionary<string, MailModel> _mails = [];

    public List<MailModel> SortedList { get; } = [];

    public MailModel? Find(string id) => _mails.GetValueOrDefault(id);

    public void Add(MailModel mail)
    {
        _mails[mail.ID] = mail;
        SortedList.Add(mail);
    }

    public void Remove(MailModel mail)
    {
        _mails.Remove(mail.ID);
        SortedList.Remove(mail);
    }

    /// <summary>The unread first, and of each kind the newest.</summary>
    public void Sort() =>
        SortedList.Sort((a, b) => (a.HasRead, b.StartTimeStamp, a.ID).CompareTo((b.HasRead, a.StartTimeStamp, b.ID)));

    public void Clear()
    {
        _mails.Clear();
        SortedList.Clear();
    }
}
