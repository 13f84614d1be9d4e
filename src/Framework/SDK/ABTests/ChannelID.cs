namespace VexaSDK;

/// <summary>The packages in which variants of the same version are published at the same time.</summary>
public enum ChannelID
{
    None = -1,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
}
