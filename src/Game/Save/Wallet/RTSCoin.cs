/*
 * CoinProxy picks one of the first three maps by the currency's group; the recovery stamps lie
 * apart from the balances.
 */
namespace Game.Save;

/// <summary>Every balance of the player, by currency id.</summary>
public sealed partial class RTSCoin : ArchivesModelBase
{
    public partial KwdDictionary<int, RTSOperationData> OperationDatas { get; set; }
    public partial KwdDictionary<int, long> Numbers { get; set; }
    public partial KwdDictionary<int, RTSKey> Keys { get; set; }
    public partial KwdDictionary<int, long> CoinAutoRecoveryTimeStamp { get; set; }
}
