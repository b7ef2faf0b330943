using Server.Saves;

namespace Server.Mail;

/// <summary>A parcel on every Sunday of the player's own calendar, whose goods are released by watching a film.</summary>
[Service]
public sealed class FilmMail(SaveStore saves, TimeProvider clock) : IMailSource
{
    private const int Diamonds = 1001;
    private const int FarthestZone = 14;

    public IEnumerable<Letter> LettersDue(long userId)
    {
        // No save is opened on days that are Sunday nowhere. Whoever is too new for one gets the parcel once it tells their zone.
        var now = clock.GetUtcNow();
        if (now.DayOfWeek is > DayOfWeek.Monday and < DayOfWeek.Saturday || saves.Read(userId) is not { } save)
        {
            return [];
        }

        now = now.AddHours(Math.Clamp(SavedModule.Of(save, "r_t_s_player_data")["Timezone"].Int, -FarthestZone, FarthestZone));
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
