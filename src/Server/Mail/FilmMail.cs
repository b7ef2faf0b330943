namespace Server.Mail;

/// <summary>A parcel on every Sunday, whose goods are released by watching a film.</summary>
[Service]
public sealed class FilmMail(TimeProvider clock) : IMailSource
{
    private const int Diamonds = 1001;

    public IEnumerable<Letter> LettersDue(long userId)
    {
        var now = clock.GetUtcNow();
        return now.DayOfWeek != DayOfWeek.Sunday ? [] :
        [
            new($"film-{now:yyyy-MM-dd}", "mail_film_title", "mail_film_text")
            {
                Arguments = ["mail_film_tonight"],
                Goods = [MailGoods.Currency(Diamonds, 60)],
                IsAd = true,
                Lifetime = now.Date.AddDays(1) - now.DateTime,
            },
        ];
    }
}
