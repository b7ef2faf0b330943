namespace VURUD.Plugin.Encrypt;

/// <summary>A cipher for texts.</summary>
public interface ICrypt
{
    string Encrypt(string text);

    string Decrypt(string text);

    /// <summary>Installs the key.</summary>
    void Secret(string key);
}
