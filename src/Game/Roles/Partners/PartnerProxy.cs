namespace Game.Roles;

/// <summary>The store of the main game's partner slots.</summary>
public sealed class PartnerProxy : ArchiveStore<PartnerProxy, RTSPartner>
{
    public override void ChangeUser() => Unload();
}
