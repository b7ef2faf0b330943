namespace Game.Meta;

/// <summary>What every guide pass saves.</summary>
public interface IGuidePassData
{
    bool IsVip { get; set; }
}
