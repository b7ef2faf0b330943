/*
 * Keeps how often a user has bought a product in a period, which receipts were counted and which
 * stock was last seen. Count records what the game reports, NoteVisit marks the stock as seen, and
 * Describe puts the product table together with the counts of the present period. The period is
 * part of the key, so a new week or month starts at zero without anything being cleared.
 */
using System.Globalization;
using Server.Http;
using Server.Storage;
using Server.Tables;

namespace Server.Urban;

/// <summary>Counts the purchases of chapter packages. Weekly limits start again on Mondays, monthly ones on the first, in UTC.</summary>
[Service]
public sealed class WarShop
{
    private const int LongestReceipt = 40;
    private const int KeptReceipts = 500;
    private const string Weekly = "2";
    private const string Monthly = "3";

    /// <summary>
    /// Maps a product's id to its kind of limit. It also decides which products exist: Describe
    /// lists these and Count ignores others. An id that occurs twice in the table throws here.
    /// </summary>
    private readonly Dictionary<string, string> _limitKinds =
        GameTables.Read("war_shop").ToDictionary(row => row["ID"], row => row["PackageType"]);

    private readonly Database _database;
    private readonly TimeProvider _clock;

    public WarShop(Database database, TimeProvider clock)
    {
        (_database, _clock) = (database, clock);
        database.Execute("""
            CREATE TABLE IF NOT EXISTS war_shop_purchases (
                user_id INTEGER NOT NULL REFERENCES accounts (user_id) ON DELETE CASCADE,
                product TEXT NOT NULL,
                period TEXT NOT NULL,
                times INTEGER NOT NULL,
                PRIMARY KEY (user_id, product, period));
            CREATE TABLE IF NOT EXISTS war_shop_receipts (
                user_id INTEGER NOT NULL REFERENCES accounts (user_id) ON DELETE CASCADE,
                receipt TEXT NOT NULL,
                PRIMARY KEY (user_id, receipt));
            CREATE TABLE IF NOT EXISTS war_shop_visits (
                user_id INTEGER PRIMARY KEY REFERENCES accounts (user_id) ON DELETE CASCADE,
                period TEXT NOT NULL);
            """);
    }

    /// <summary>
    /// Week and month together, so the red point returns as soon as either changes.
    /// </summary>
    private string Stock => $"{PeriodOf(Weekly)} {PeriodOf(Monthly)}";

    public CityWarChapterPackageModel Describe(long userId)
    {
        // Rows of past periods are read too, but the lookup below asks for the present period.
        var bought = _database.Query(
            "SELECT product, period, times FROM war_shop_purchases WHERE user_id = ?1",
            row => ((row.GetString(0), row.GetString(1)), row.GetInt32(2)),
            userId).ToDictionary();
        var hasSeenStock = _database.Number("SELECT 1 FROM war_shop_visits WHERE user_id = ?1 AND period = ?2", userId, Stock) != null;
        // A product without a row for this period gets 0, the default of int.
        var goods = _limitKinds.Select(kind => new ClientGoodsData(kind.Key, bought.GetValueOrDefault((kind.Key, PeriodOf(kind.Value)))));
        return new CityWarChapterPackageModel { PayData = [.. goods], RedPoint = !hasSeenStock };
    }

    /// <summary>Counts a purchase once, however often its receipt arrives.</summary>
    public void Count(long userId, string product, string receipt)
    {
        if (receipt.Length > LongestReceipt)
        {
            throw new RefusedException("That is no receipt.");
        }

        // An update may have taken the package away, and the game would go on telling of it.
        if (!_limitKinds.TryGetValue(product, out var limitKind))
        {
            return;
        }

        var period = PeriodOf(limitKind);
        // Receipt and purchase are stored in one transaction, so that neither is kept without the
        // other.
        _database.Transaction(() =>
        {
            // A known receipt inserts no row, and the purchase is not counted again.
            if (_database.Execute("INSERT OR IGNORE INTO war_shop_receipts VALUES (?1, ?2)", userId, receipt) == 0)
            {
                return 0;
            }

            // OFFSET 500 finds the 501st newest receipt, which goes along with those older than
            // it. With 500 or fewer the subquery yields NULL and nothing is deleted.
            _database.Execute(
                """
                DELETE FROM war_shop_receipts WHERE user_id = ?1
                    AND rowid <= (SELECT rowid FROM war_shop_receipts WHERE user_id = ?1 ORDER BY rowid DESC LIMIT 1 OFFSET ?2)
                """,
                userId, KeptReceipts);
            // The first purchase of a period inserts a 1; later ones meet the primary key and add
            // 1.
            return _database.Execute(
                "INSERT INTO war_shop_purchases VALUES (?1, ?2, ?3, 1) ON CONFLICT DO UPDATE SET times = times + 1",
                userId, product, period);
        });
    }

    public void NoteVisit(long userId) => _database.Execute("INSERT OR REPLACE INTO war_shop_visits VALUES (?1, ?2)", userId, Stock);

    private string PeriodOf(string limitKind)
    {
        var now = _clock.GetUtcNow().UtcDateTime;
        // ISO weeks need the ISO year: the last days of December can belong to week 1 of the next
        // year, and the calendar year would give them the wrong key. Kinds other than weekly and
        // monthly get a text that does not change, so their counts run on.
        return limitKind switch
        {
            Weekly => $"{ISOWeek.GetYear(now)}-W{ISOWeek.GetWeekOfYear(now)}",
            Monthly => $"{now.Year}-{now.Month}",
            _ => "",
        };
    }
}
