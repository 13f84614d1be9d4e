namespace VexaSDK;

/// <summary>The packages in which one version is published side by side.</summary>
public enum ChannelID
{
    None = -1,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
}
