namespace Game.Roles;

/// <summary>Reads and changes one saved set of partner slots.</summary>
public sealed class PartnerProxyLogic
{
    private const string KEY_Partner_Present = "gasla_partner_present_";

    private RTSPartner _data = new();

    /// <summary>The id of the partner in a slot; 0 for none.</summary>
    public int this[int slot]
    {
        get => _data.Dict.IntDict.GetValueOrDefault(KEY_Partner_Present + slot);
        set => _data.Dict.IntDict[KEY_Partner_Present + slot] = value;
    }

    public void PassInStorageData(RTSPartner storageData) => _data = storageData;
}
