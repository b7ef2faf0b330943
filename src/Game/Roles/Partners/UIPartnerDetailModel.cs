namespace Game.Roles;

/// <summary>A partner to look at; as <paramref name="tips"/> the pop-up has no buttons and lies above all others.</summary>
public sealed class UIPartnerDetailModel(PartnerSystem partnerSystem, PartnerMember member, bool tips) : UIModel
{
    public PartnerSystem PartnerSystem { get; } = partnerSystem;

    public PartnerMember Member { get; } = member;

    public bool Tips { get; } = tips;

    /// <summary>Set when the partner is to be placed but no slot is free; the partner screen then asks whom to replace.</summary>
    public PartnerMember? Selected { get; set; }
}
