namespace VURUD.Plugin;

/// <summary>Base of the plugin SDK's settings assets.</summary>
public abstract class BaseSetting;
