/*
 * Names the same letter at every call and relies on its fixed occasion, "welcome", to have
 * MailStore store it once per player.
 */
namespace Server.Mail;

/// <summary>The first letter in every box.</summary>
[Service]
public sealed class WelcomeMail : IMailSource
{
    private const int Diamonds = 1001;

    public IEnumerable<Letter> LettersDue(long userId) =>
        [new("welcome", "mail_welcome_title", "mail_welcome_text") { Goods = [MailGoods.Currency(Diamonds, 100)] }];
}
