namespace Game.Meta;

/// <summary>The pocket money. It is saved with the game, so that a payment and its goods reach the disk together.</summary>
public sealed partial class RTSTillData : ArchivesModelBase
{
    public partial int Cents { get; set; }

    /// <summary>The day up to which pocket money has been paid; 0 before the first.</summary>
    public partial int PaidDay { get; set; }

    /// <summary>The day of the first pocket money.</summary>
    public partial int FirstDay { get; set; }

    /// <summary>The product of each order that is paid but not yet confirmed.</summary>
    public partial KwdDictionary<string, string> OpenOrders { get; set; }

    /// <summary>The season or event that each of them is for; 0 for what is always on sale.</summary>
    public partial KwdDictionary<string, long> OrderPeriods { get; set; }
}
