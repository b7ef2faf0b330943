using Server.Fights;

namespace Server.Lord;

/// <summary>One player's part in the lord feature.</summary>
public sealed class Subject
{
    private const int KeptReports = 40;
    private const int MostAttachments = 300;

    /// <summary>0 for somebody who is free.</summary>
    public long LordId { get; set; }

    public long ServesSince { get; set; }

    public long ProtectedUntil { get; set; }

    public double Tribute { get; set; }

    public int Love { get; set; }

    public long AskedHelpAt { get; set; }

    public bool WantsHelp { get; set; }

    /// <summary>The diamonds for whoever rescues them.</summary>
    public int Offer { get; set; }

    /// <summary>A person's team, as they last told it.</summary>
    public double Power { get; set; }

    public long NextEventAt { get; set; }

    public long NextTributeAt { get; set; }

    public List<long> Conquerable { get; set; } = [];

    public List<long> Helpable { get; set; } = [];

    public List<LordMailData> Mails { get; set; } = [];

    /// <summary>What a clock has noted that was ahead counts as of now. Else nobody would pay, strike or call before that date.</summary>
    public void ForgetFuture(long now)
    {
        (ServesSince, AskedHelpAt) = (Math.Min(ServesSince, now), Math.Min(AskedHelpAt, now));
        ProtectedUntil = Math.Min(ProtectedUntil, now + LordRules.Protection);
    }

    /// <summary>A full box loses its oldest report, but never an attachment that is still to be taken.</summary>
    public void Receive(LordMailData mail)
    {
        if (mail.CurrencyID == LordRules.Gold && Mails.Count >= MostAttachments
            && Mails.FindLast(held => held.CurrencyID == LordRules.Gold && held.CouldReceive()) is { } latest)
        {
            // Nobody has so many to take but by a sidekick who pays without end.
            latest.CurrencyCount = (latest.CurrencyCount.Plain() + mail.CurrencyCount.Plain()).Big();
            return;
        }

        // A count would begin anew with an older copy of the database, whose reports the players have been paid for.
        mail.MailId = Guid.NewGuid().ToString("N");
        Mails.Add(mail);
        var reports = Mails.FindAll(held => !held.CouldReceive());
        if (reports.Count > KeptReports)
        {
            Mails.Remove(reports[0]);
        }
    }
}
