/*
 * Books each currency change that the game announces to an account for that currency, opened at
 * its first change. Watch has to be called before the play that is to be counted, and listens
 * through the scope it is given. Print then writes a line per account, ordered by currency ID,
 * with gains, spending, their ratio and the largest sources.
 */
namespace Economy;

/// <summary>Adds up what a player gains and spends of each currency, and where it comes from.</summary>
public sealed class Wallet
{
    private const int SourcesShown = 5;

    private readonly SortedDictionary<int, Account> _accounts = [];

    public void Watch(Scope scope) => MSG_COIN_CHANGED.Listen(scope, (currency, _, operation, change, pass) =>
    {
        if (!_accounts.TryGetValue(currency, out var account))
        {
            _accounts[currency] = account = new Account(Localization.Format(TableDatas.GetRow("currency", currency).Text("NameKey")));
        }

        // OperationData carries the base-10 logarithm of an amount, so a Log of 3 books 1000;
        // other values are plain numbers.
        var amount = change is OperationData big ? Math.Pow(10, big.Log) : Convert.ToDouble(change);
        account.Book(amount, operation == MonitorOperation.Plus, pass);
    });

    public void Print()
    {
        Console.WriteLine($"{"currency",-28}{"gained",10}{"spent",10}{"ratio",8}  from");
        foreach (var (currency, account) in _accounts)
        {
            Console.WriteLine($"{currency,-5}{account}");
        }
    }

    private sealed class Account(string name)
    {
        private readonly Dictionary<CurrencyObtainPass, double> _sources = [];
        private double _gained;
        private double _spent;

        public void Book(double amount, bool isGain, CurrencyObtainPass pass)
        {
            // Only gains are split by pass, so the shares printed are shares of what was gained.
            if (isGain)
            {
                _gained += amount;
                _sources[pass] = _sources.GetValueOrDefault(pass) + amount;
            }
            else
            {
                _spent += amount;
            }
        }

        public override string ToString()
        {
            var sources = _sources.OrderByDescending(source => source.Value).Take(SourcesShown);
            // These are doubles, so a currency that is gained but never spent shows an infinite
            // ratio instead of throwing.
            return $"{name,-23}{Short(_gained),10}{Short(_spent),10}{_gained / _spent,8:0.0}  " +
                string.Join(", ", sources.Select(source => $"{source.Key} {source.Value / _gained:0%}"));
        }

        /// <summary>
        /// Keeps large sums within their column: 999999 stays as it is, and 1500000 becomes 1.5e6.
        /// </summary>
        private static string Short(double amount) => amount < 1e6 ? $"{amount:0}" : $"{amount:0.0e0}";
    }
}
