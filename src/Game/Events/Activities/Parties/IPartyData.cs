namespace Game.Events.Activities;

/// <summary>What is saved of one run of any party.</summary>
public interface IPartyData
{
    /// <summary>The activity whose run this is; 0 for none.</summary>
    int Id { get; set; }
}
