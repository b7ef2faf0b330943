namespace Server.Mail;

/// <summary>A service whose mails follow from the clock. It is asked at every look into a box, so it needs no timer.</summary>
public interface IMailSource
{
    /// <summary>It may name a letter again and again; see <see cref="Letter.Occasion"/>.</summary>
    IEnumerable<Letter> LettersDue(long userId);
}
